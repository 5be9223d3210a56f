const empty = {
  selectedUserRole: '',
  selectedProductURL: '',
  selectedProductText: '',
  policyNo: '',
  schemeType: '',
  qevId: '',
  showContributionHistory: '',
  count: '',
  showAccumlatedVal: '',
  showCategory: '',
  showAnnualRenewalDt: '',
  unitName: '',
  unitCode: '',
  fileName: '',
  profileEmail: '',
  profileMobile: '',
  serviceRequestId: '',
  encryptedSrcId: '',
  sumValue: '',
  modeSrcId: '',
  panServiceRequestDate: '',
  panName: '',
  preLogin: false,
}

/** Values that screens hand to one another. They live as long as the page, and no longer than the session. */
export const OstrelGlobal = { ...empty }

export const emptyOstrelGlobal = (): void => void Object.assign(OstrelGlobal, empty)
