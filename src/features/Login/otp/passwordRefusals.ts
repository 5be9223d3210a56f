/*
 * Maps the error codes of the services to what the user is told when a new password is refused.
 * The plain pairs in `rows` become entries with a text alone, and two entries written out by hand
 * follow them. Being spread first, a row would lose to a later entry with the same code. Code
 * 30503 also names `otppassword`, the name of the one-time password field in `OtpPasswordPanel`.
 */
import { locale } from '#core/texts/locale'
import { recoveryLocale } from '../recovery/recoveryLocale'
import type { Refusals } from '../shared/ServiceForm'

const text = locale.getConfigs(recoveryLocale)

/**
 * For a refusal that needs only a text, add a pair here. Object keys are strings, so 30531 is
 * found as number or string alike; of two rows with one code, the last wins.
 */
const rows: [code: number, text: string][] = [
  [30531, text.ID_RESETPWD_PWD_NULL],
  [30532, text.ID_RESETPWD_PWD_EXPIRED],
  [30533, text.ID_RESETPWD_INCORRECT_OLD_PWD],
  [30534, text.ID_RESETPWD_PWD_SPACES_ERROR],
  [30535, text.ID_RESETPWD_PWD_CAN_NOT_SAME_AS_OLD_ERROR],
  [30536, text.ID_RESETPWD_PWD_LEAD_BLANK_ERROR],
  [30537, text.ID_RESETPWD_PWD_TRAIL_BLANK_ERROR],
  [30538, text.ID_RESETPWD_PWD_CAN_NOT_SAME_AS_USERID_ERROR],
  [30539, text.ID_RESETPWD_PWD_TOO_SHORT_ERROR],
  [30540, text.ID_RESETPWD_PWD_TOO_LONG_ERROR],
  [30541, text.ID_RESETPWD_PWD_CAN_NOT_CONTAIN_NAME_ERROR],
  [30542, text.ID_RESETPWD_PWD_TOO_SIMPLE_ERROR],
  [30543, text.ID_RESETPWD_PWD_PATTERN_ERROR],
  [30544, text.ID_RESETPWD_PWD_LEAD_TRAIL_NUMERAL_ERROR],
  [30545, text.ID_RESETPWD_PWD_POLICY_VIOLATED_ERROR],
  [30546, text.ID_RESETPWD_PWD_POLICY_AUTH_ERROR],
  [30547, text.ID_RESETPWD_PWD_NOT_SAME_AS_CURRENT__ERROR],
  [30548, text.ID_RESETPWD_PWD_EXPIRED_SET_NEW_ERROR],
  [30549, text.ID_RESETPWD_PWD_LENGTH_ERROR],
  [30550, text.ID_RESETPWD_PWD_CONSECUTIVE_CHAR_ERROR],
  [30551, text.ID_RESETPWD_PWD_MIN_ALPHANUM_ERROR],
  [30552, text.ID_RESETPWD_PWD_MIN_NUM_ERROR],
  [30553, text.ID_RESETPWD_PWD_MIN_UP_CHAR_ERROR],
  [30554, text.ID_RESETPWD_PWD_INDEX_POS_ERROR],
  [30555, text.ID_RESETPWD_PWD_MIN_LOW_CHAR_ERROR],
  [30556, text.ID_RESETPWD_PWD_POLICY_DICTIONARY_ERROR],
  [30502, text.ID_RESETPWD_OTP_FAIL_MESSAGE],
]

/** What the services refuse when somebody sets a password with a one-time password. */
export const passwordRefusals: Refusals = {
  ...Object.fromEntries(rows.map(([code, text]) => [code, { text }])),
  666726: { text: text.ID_RESETPWD_OTP_EXPIRED_MESSAGE },
  30503: { text: text.ID_RESETPWD_INVALID_OTP, focus: 'otppassword' },
}
