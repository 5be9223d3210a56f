/*
 * Builds the rule sets that the forms for agents and for staff are checked against, each as a
 * function returning rules by field name. The texts are read once, when the module loads, so the
 * language has to be settled before that; yesterday() is asked anew at each call of the agent's
 * model. An agent must give a PAN, while the staff's model has no presence rule for it.
 */
import { mobilePattern } from '#core/formats/mobileNumber'
import { type Model, presence, type Rule } from '#core/forms/rules'
import { filled, ruleTexts } from '#core/forms/ruleTexts'
import { constants } from '#core/texts/constants'
import { locale } from '#core/texts/locale'
import { emailLength, panLength, passportLength } from '../shared/identityRules'
import { pastDate, yesterday } from '../shared/pastDate'
import { branchManagerLocale } from './branchManagerLocale'

/** What the forms of a branch manager check, by field name. */

const text = locale.getConfigs(branchManagerLocale)
const { Common } = locale.getConfigs(constants)

/**
 * Both models hold this same array, so a change to it reaches agents and staff alike. The digits
 * matcher accepts an empty text, which is left to the presence rule: '98a' fails on its letter,
 * while '98' passes and is left to mobilePattern.
 */
const mobile: Rule[] = [
  presence(text.ID_Register_Error_label_mobilenumber),
  { type: 'format', matcher: /^\d*$/, message: text.ID_Register_Error_valid_mobile },
  { type: 'format', matcher: mobilePattern, message: filled(ruleTexts.mobileLength, 10) },
]

/** What a branch manager adds to the record of an agent. */
export const AgentDetailsNew = (): Model => ({
  gender: [presence(text.ID_MYQEV_CSPM_MYPROFILE_SELECT_GENDER_MSG)],
  dob: pastDate(text.ID_Login_Invalid_dob, yesterday()),
  mobile,
  email: [
    presence(text.ID_Register_Error_label_emailid),
    emailLength(50),
    { type: 'email', message: text.ID_Register_invalid_email },
  ],
  pan: [
    presence(text.AGENT_PAN_BLANK_TEXT),
    panLength,
    { type: 'format', matcher: Common.Regex_pan, message: text.ID_REGISTER_INVALID_PAN },
  ],
  passportNumber: [
    { type: 'format', matcher: Common.Regex_Passport, message: text.ID_BM_PASSPORT_NOT_VLID_MOB },
  ],
})

/** What staff add to their own record. */
export const BranchManagerDetails = (): Model => ({
  mobile,
  pan: [panLength],
  passportNumber: [passportLength],
})
