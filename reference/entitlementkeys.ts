/*
 * Gives a table of features and the routes that belong to them, grouped by application, and can
 * write that table out as JavaScript source. Several routes stand in one string with commas
 * between them, so a reader has to split it before comparing. `entitlementScript` calls
 * `entitlementkeys` and turns the result into text.
 */
import type { Copy } from './copy'

/**
 * Which routes each feature of the suite's other applications stands for. This portal asks for features alone; the
 * build writes the table as a script for the applications that share its core folder.
 */
export function entitlementkeys(copy: Copy = 'core') {
  // Only `core` is told apart, so `live` and `shared` give the same table. For example,
  // `payAdvancePremium` stands among the routes of `PayOnlineRenewalPremium` in the core copy, but
  // under its own key `PayOnlineAdvancePremium` in the others.
  const isCore = copy === 'core'
  // Spreading an empty object adds no key, so a feature that a copy lacks is absent from it
  // altogether. That differs from a feature with an empty string, such as `DocumentUpload`, which
  // is present but names no route.
  return {
    LOGIN: {},
    Pelvo: {
      LandingPage: 'DashBoard',
      PolicySchedule: 'policyScheduleImg',
      ...(isCore ? {} : { PayOnlineAdvancePremium: 'payAdvancePremium' }),
      PolicyStatus: 'SlideMenuPolicies,CustomerAllPolicies,CustomerPolicyDetails',
      ClaimStatus: 'claimStatus',
      LoanStatus: 'loanStatus,webLoanStatus,modernLoanStatus',
      PolicyPremiumPaidStatement: 'PaidStatement',
      RevivalQuotation: 'webRevivalQuotation,revivalQuotation,modernRevivalQuotaion',
      PayOnlineRenewalPremium: `payPremium,mPayPremium,billingInvoice${isCore ? ',payAdvancePremium' : ''}`,
      PayOnlineTopup: 'PayTopUpPremium,topUpPremium,billingInvoice',
      LoanInterestRepayment: 'loanInterestPremium,billingInvoice',
      LoanReRepayment: 'loanrepayment,repaymentwizard,loanprocess',
      OnlinePaymentReceipts: 'OnlinePayemntReceipts,OnlinePremiumPayemntReceipts',
      PremiumCalendar: 'PremiumCalendar',
      PolicyClaimHistory: 'PolicyClaimHistory,claimHistory,webClaimHistory',
      PolicyProposalImage: 'policyProposalImg,PolicyProposalImages',
      ChangePassword: 'ChangePassword',
      UpdateProfile: isCore
        ? 'ProfileManagement,MyProfile,RegisterMpin,ForgotMpin'
        : 'CustomerProfile,MyProfile,RegisterMpin,ForgotMpin,DisableMPIN,ProfileManagement',
      AddPolicies: 'AddPolicies,enrolledPolicies',
      eServicesRegistration: `OnlineLoanRequest,PremierServiceRegistration,TrackRequestStatus,registration,PremierService,eService,PoliciesEligible${isCore ? '' : ',OtherServiceRequests,PolicySelection'}`,
      DocumentUpload: '',
      ViewRequestStatus: 'ViewRequestStatus',
      FAQs: 'registerComplaintFAQ',
      RegisterComplaint: 'RegisterGrievance,registerComplaint',
      ViewComplaintStatus: 'ViewGrievanceStatus,viewComplaintStatus',
      PremiumCalculator: 'PremiumCalculator',
      BenefitIllustrator: '',
      DoctorLocator: 'DoctorLocator',
      AgentLocator: 'AgentLocator',
      OfficeLocator: 'OfficeLocator',
      OnlineLoanRequest: 'onlineloanrequest,loanprocess',
      IndividualPensionPolicy: 'IndPensionPolicy',
      GroupSchemeDetails: 'GroupSchemeDetails',
      GroupPensionDetails: 'GroupPensionDetails',
    },
    Morrant: {
      FNA: 'fna/landing',
      ZOZ: 'Home/zoz/landing',
      EAPP: 'eApp/landing,eapp/landing',
    },
    ...(isCore
      ? {}
      : {
          Admin: {
            IAM: 'IdentityAccessManagement',
            Bulk_Operations: 'BulkOperations',
            Enquiries: 'TransactionEnquiries',
            MISReports: 'Reports',
            Role_Management: 'UserRoleManagement',
            User_Creation: 'UserCreation',
            Update_Contacts: 'UpdateProfile',
            Update_Gender: 'UpdateGender',
          },
        }),
  }
}

/**
 * A top-level `var` in a classic script becomes a global, which is how other scripts on the page
 * can read `entitlement`. The table holds nothing but strings and plain objects, so
 * `JSON.stringify` loses nothing.
 */
export const entitlementScript = (copy: Copy): string =>
  `var entitlement = ${JSON.stringify(entitlementkeys(copy), null, 2)}\n`
