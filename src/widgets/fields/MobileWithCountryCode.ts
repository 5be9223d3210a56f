import type { Settings } from '#framework/Component'
import { callHandler } from '#framework/handler'
import type { Row } from '#framework/Row'
import { composite } from '#widgets/layout/composite'
import type { Container } from '#widgets/layout/containers'
import { zv_select } from './choice'
import { zv_mobile } from './text'
import './MobileWithCountryCode.css'

interface MobileWithCountryCode extends Settings<Container> {
  countryCodeLabel?: string
  countryCodeName?: string
  /** The code at the start. */
  countryCodeVal?: string
  rows?: readonly Row[]
  displayField?: string
  valueField?: string
  mobileFieldLabel?: string
  mobileName?: string
  required?: boolean
}

/**
 * A country's dialling code beside a mobile number. Another code calls `onChangeCountryCode` of the screen, with the
 * select and the chosen row: what it means for the number is the screen's business.
 */
export const zv_mobilewithcountrycode = ({
  countryCodeLabel = '',
  countryCodeName = '',
  countryCodeVal = '',
  mobileFieldLabel = '',
  mobileName = '',
  required = false,
  rows = [],
  displayField = 'text',
  valueField = 'value',
  ...settings
}: MobileWithCountryCode = {}): Container =>
  composite(
    'zv_mobilewithcountrycode',
    [
      zv_select({
        rows,
        displayField,
        valueField,
        label: countryCodeLabel,
        name: countryCodeName,
        value: countryCodeVal,
        required,
        onSelect: (row, select) => callHandler('onChangeCountryCode', select, select, row),
      }),
      // Screens look for it as the composite's number.
      zv_mobile({ label: mobileFieldLabel, name: mobileName, required, cls: 'zv_number' }),
    ],
    settings,
  )
