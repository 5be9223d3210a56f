import { constants } from '#core/texts/constants'
import { locale } from '#core/texts/locale'
import { zv_datepicker } from '#widgets/fields/date'
import { recoveryLocale } from '../recovery/recoveryLocale'

/** Asks for the date of birth, with which people prove who they are. */
export const dateOfBirth = (name = 'dob') =>
  zv_datepicker({
    name,
    label: locale.getConfigs(recoveryLocale).ID_RESETPWD_DATEOFBIRTH_LABEL,
    placeholder: locale.getConfigs(constants).Global.DateFormatPlaceholder,
    required: true,
    yearsBack: 47,
  })
