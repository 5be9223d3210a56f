import { currencyFormatWithoutCurrSym as grouped } from '#core/formats/amounts'
import type { Rule } from '#core/forms/rules'
import { locale } from '#core/texts/locale'
import { zv_number } from '#widgets/fields/number'
import { qnicommonLocale } from '../qnicommonLocale'

const text = locale.getConfigs(qnicommonLocale)

/** What an amount can be, each with what is said when it is missing, too small or too large. */
const kinds = {
  sumAssured: [text.SUM_ASSURED_MANDATORY, text.SUM_ASSURED_GREATER, text.SUM_ASSURED_SMALLER],
  premium: [text.PREMIUM_AMOUNT_MANDATORY, text.PREMIUM_AMOUNT_GREATER, text.PREMIUM_AMOUNT_SMALLER],
  singlePremium: [text.SINGLE_PREMIUM_MANDATORY, text.PREMIUM_AMOUNT_GREATER, text.PREMIUM_AMOUNT_SMALLER],
  monthlyPension: [
    text.MONTHLY_PENSION_MANDATORY,
    text.MONTHLY_PENSION_GREATER,
    text.MONTHLY_PENSION_SMALLER,
  ],
  purchasePrice: [text.PURCHASED_PRICE_MANDATORY, text.PURCHASE_PRICE_GREATER, text.PURCHASE_PRICE_SMALLER],
}
export type AmountKind = keyof typeof kinds

/** A bound as the services send it. */
type Bound = string | number | null | undefined

const noLimit = 99_999_999_999

/** What an amount must fulfil: bounds, both included, and for some what it must be a multiple of. */
export function amountRules(kind: AmountKind, min: Bound, max: Bound, multiple?: Bound): Rule[] {
  const [missing, tooSmall, tooLarge] = kinds[kind]
  const [least, most] = [min || 0, max || noLimit]
  return [
    { type: 'presence', message: missing },
    { type: 'format', matcher: /^\d*$/, message: text.VALID_AMOUNT_CHECK },
    {
      type: 'range',
      min: Number(least),
      max: Number(most),
      minOnlyMessage: tooSmall + grouped(least),
      maxOnlyMessage: tooLarge + grouped(most),
    },
    ...(Number(multiple) ? [multipleRule(Number(multiple))] : []),
  ]
}

const multipleRule = (multiple: number): Rule => ({
  type: 'own',
  check: amount =>
    Number(amount) % multiple
      ? text.SUM_ASSURED_MULTIPLES + grouped(multiple) + text.SUM_ASSURED_MULTIPLES_ONLY
      : undefined,
})

/** Where the amount of a quote is typed. */
export const amountField: typeof zv_number = settings =>
  zv_number({
    required: true,
    maxLength: 11,
    keypad: 'numeric',
    grouped: true,
    cls: 'large halfdesk',
    ...settings,
  })

/** An amount as it was typed, which is how the services take it. */
export const typedAmount = ({ value }: { value: number | null }): string => String(value ?? '')

/** The bounds of an amount in words, to be read beside its field. */
export const amountRange = (min: Bound, max: Bound): string =>
  Number(max || noLimit) === noLimit
    ? grouped(min) + text.SUM_ASSURED_RANGE
    : `${grouped(min)}-${grouped(max)}`
