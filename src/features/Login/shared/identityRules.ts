import type { Rule } from '#core/forms/rules'
import { filled, ruleTexts } from '#core/forms/ruleTexts'
import { locale } from '#core/texts/locale'
import { rolesLocale } from '../roles/rolesLocale'

/** How long the numbers of a PAN card and of an Indian passport are, and mail addresses may be. */

const text = locale.getConfigs(rolesLocale)

export const panLength: Rule = {
  type: 'length',
  min: 10,
  max: 10,
  minOnlyMessage: text.ID_Register_Pan_minLength_text,
  maxOnlyMessage: text.ID_Register_Pan_maxLength_text,
}

export const passportLength: Rule = {
  type: 'length',
  min: 8,
  max: 10,
  minOnlyMessage: text.ID_Register_Passport_minLength_text,
  maxOnlyMessage: text.ID_Register_Passport_maxLength_text,
}

/** A field that stopped there would cut an address that is pasted: without its last letter it is somebody else's. */
export const emailLength = (max: number): Rule => ({
  type: 'length',
  max,
  bothMessage: filled(ruleTexts.emailLength, max),
})
