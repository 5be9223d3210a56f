// biome-ignore-all format: one line a text
export default {
  OTP_INFORMATION_TITLE: 'Important Information:',
  OTP_INFORMATION: 'Your OTP is valid for 15 minutes or 1 successful attempt. If you have not used this OTP to login within 15 minutes, please click on Resend OTP.',
  OTP_INFORMATION_2: 'For security reasons, the OTP will be sent by email ONLY. Please check your email and enter the OTP...',
  ENTER_OTP: 'Enter OTP',
  OTP_MISSING: 'Please enter OTP',
  OTP_MAY_BE_USED: 'No answer came, so your OTP may have been used. If it is refused now, please click on Resend OTP.',
  SUBMIT: 'Submit',
  ID_ResetPWD_Label_resend_Otp: 'Resend OTP',
  ID_Register_Label_Already_Account: 'Already have an Account?',
  ID_Register_ConfirmPwd_Label: 'Confirm New Password',
  ID_Register_Error_Pwd_Format: 'Password should be minimum 6 characters and maximum 16 characters long and should  </br>include atleast one upper case, one lower case, one numeric and one special character.',
  ID_Register_PWD_mismatch: 'New Password and Confirmation Password entries do not match !',
  ID_Registration_AccessInfo_CPWD_EmptyText: 'Confirm Password',
  ID_invalid_msg_otp: 'Please enter a valid OTP',
  ID_Register_Otp_blank_text: 'OTP is mandatory',
}
