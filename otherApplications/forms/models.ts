/**
 * The records that the suite's applications share: a customer's profile, policies, activities, documents and leads.
 * Records of one kind are found by their `canonicalid`.
 */

/** A record of texts with these names. */
type Texts<Names extends string> = { [name in WordOf<Names>]: string }
/**
 * Splits at the first space and goes on with the rest: 'a b c' becomes 'a' | 'b' | 'c'. Names must
 * be parted by exactly one space, since a double one would add an empty name.
 */
type WordOf<Names extends string> = Names extends `${infer First} ${infer Rest}`
  ? First | WordOf<Rest>
  : Names

/**
 * The status is spelled `activitystatus` here but `activityStatus` in `ActivityModel`, so neither
 * kind can stand in for the other.
 */
export type ActivityHistoryModel =
  Texts<'activityDate activityStartTime activityType activityComments activityId activityInteraction profileId user activityContext activitystatus'>

export type ActivityModel =
  Texts<'activityDate activityStartTime activityType activityComments activityId activityInteraction profileId user activityContext activityStatus policyId canonicalid'>

/**
 * Years and dates are texts like the rest. Convert them before comparing, as '10' sorts before
 * '9'.
 */
export type AddressesModel =
  Texts<'addressId addressType line1 line2 city state country zip mailingStatus primary effectiveDate yearsAtCurrentAddress profileId operationType canonicalid'>

/**
 * An interface rather than a plain `Texts`, because one member is a record of its own.
 */
export interface BeneficiaryDetailsModel
  extends Texts<'canonicalid beneficiaryNo beneficiaryType primaryShare contingentShare revocable beneficiaryId profileId policyId organizationDetails beneficiaryStatus operationType relationship'> {
  /**
   * A whole profile, with its own lists of contacts, not a reference to one.
   */
  personalProfileInfo: PersonalProfileInfoModel
}

export type EmailsModel =
  Texts<'emailType emailId preferredContact effectiveDate profileId operationType canonicalid'>

export interface PhoneNumbersModel
  extends Texts<'phoneType dialNumber preferredContact effectiveDate profileId operationType canonicalid countryCode'> {
  /**
   * A number can't keep a leading zero, whereas `dialNumber` and `countryCode` are texts and can.
   */
  areaCode: number
  extensionNumber: number
}

export type SocialMediaModel = Texts<'type accessId profileId operationType canonicalid'>

export interface ContactDetailsModel
  extends Texts<'preferredAddress preferredEmail preferredPhone canonicalid'> {
  /**
   * An address of a customer lies two lists deep, as in `contactDetails[0].addresses[0]`, because
   * the profile holds a list of these records too.
   */
  addresses: AddressesModel[]
  emails: EmailsModel[]
  phoneNumbers: PhoneNumbersModel[]
  socialMedia: SocialMediaModel[]
}

export type EducationDetailsModel = Texts<'canonicalid educationId education profileId'>

export type HobbiesModel = Texts<'hobby profileId operationType canonicalid'>

export type LeadDetailsModel =
  Texts<'canonicalid profileId assignedTo assignedAgent leadSource leadStage leadStageDate leadStageChangeDate leadType leadStatus lastTaskDone urgencyCode lastTaskDoneDate lastActualTask leadComments preferableProductTypes preferableProductNames'>

export type OccupationDetailsModel = Texts<'canonicalid occupationId occupation company industry profileId'>

/**
 * `age`, `estIncomeAmt` and `noofChildren` are texts as well. `convertedFullName` takes a partial
 * record of this kind, so it copes with names that are missing.
 */
export type PersonalDetailsModel =
  Texts<'ssnNumber prefix suffix firstName middleName lastName fullName abbrevationName designation photoImage dateOfBirth effectiveDate age gender maritalStatus title plannedRetirementAge retirementYear lifeExpectancyAge estIncomeAmt noofChildren profileId canonicalid'>

/**
 * Has no `canonicalid`, so a lookup by that name can't find these.
 */
export type PvqInfoModel = Texts<'pvqId pvqResponse profileId'>

export type RelationDetailsModel =
  Texts<'canonicalid relationshipType relatedobjectid relationId originatingobjectid relationdescription grouptype businesscontext'>

export interface PersonalProfileInfoModel
  extends Texts<'clientId clientType operationType canonicalid updateDate fnaId'> {
  /**
   * The one part of a profile that is a single record. Its neighbours are lists.
   */
  personalDetails: PersonalDetailsModel
  contactDetails: ContactDetailsModel[]
  pvqInfo: PvqInfoModel[]
  relationDetails: RelationDetailsModel[]
  educationDetails: EducationDetailsModel[]
  occupationDetails: OccupationDetailsModel[]
  hobbies: HobbiesModel[]
  leadDetails: LeadDetailsModel[]
}

/**
 * `sumAssured` is a text, so adding two joins them: '100' + '50' is '10050'.
 */
export type PolicyDetailsModel =
  Texts<'policyId canonicalid policyNumber provider policyType planName association insuredName status issuedYear sumAssured effectiveDate maturityDateOrexpirationDate operationType'>

export type RoleTypeModel = Texts<'appValue appName'>

/**
 * The file is held as text too, so a `File` object doesn't fit here.
 */
export type UploadDocumentModel = Texts<'canonicalid documentType uploadFile documentData'>

/**
 * `isdefault` is a text, and any text but the empty one counts as true, even 'false'.
 */
export type LocaleSettingsModel = Texts<'langName langId countryName isdefault'>

/** What a customer is called. */
export const convertedFullName = ({
  fullName,
  firstName,
  lastName,
}: Partial<PersonalDetailsModel>): string | undefined =>
  fullName || (firstName && lastName ? `${firstName} ${lastName}` : undefined)

/** The parts of an address or of a name, one after the other: each but the last with a comma, if it is there at all. */
export const nullCheck = (text?: string | null): string => (text ? `${text},` : '')
/**
 * Adds no comma: `nullCheck('Pune') + nullCheckLast('India')` is 'Pune,India', without a space.
 * Null and undefined become an empty text, so neither word reaches the screen.
 */
export const nullCheckLast = (text?: string | null): string => text || ''
