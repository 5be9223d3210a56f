/*
 * Shows a row of buttons, one for the total and one for each type of insured found among the
 * members, and below it a card for each member of the type in sight. The types are derived from
 * the members at every draw, so the two can't drift apart. A press changes the type, draws again
 * and then tells the owner. Whether a card lists riders also depends on the quote's answers in the
 * shared records.
 */
import child from '@material-design-icons/svg/filled/child_care.svg?raw'
import rupee from '@material-design-icons/svg/filled/currency_rupee.svg?raw'
import parent from '@material-design-icons/svg/filled/escalator_warning.svg?raw'
import person from '@material-design-icons/svg/filled/person.svg?raw'
import spouse from '@material-design-icons/svg/filled/wc.svg?raw'
import { currencyFormat } from '#core/formats/amounts'
import { locale } from '#core/texts/locale'
import { word } from '#core/texts/serviceWords'
import { Component } from '#framework/Component'
import { type Content, html, icon, render } from '#framework/markup'
import { widget } from '#framework/widget'
import { qnicommonLocale } from '../qnicommonLocale'
import { isYes, records } from '../records'
import type { PremiumRow } from '../serviceTypes'
import './FamilyPremiums.css'
import { partList, yesOrNo } from './PaymentModes'

const text = locale.getConfigs(qnicommonLocale)
/**
 * Read once as the module loads, because the table of types below takes its captions from here.
 */
const words = locale.getConfigs({
  IN_En: { PRINCIPAL: 'Principal Insured', SPOUSE: 'Spouse', CHILD: 'Child', PARENT: 'Parent' },
  IN_Hi: { PRINCIPAL: 'मुख्य बीमित', SPOUSE: 'जीवनसाथी', CHILD: 'बच्चे', PARENT: 'माता-पिता' },
})

/** Who can be insured, with a button each. */
const insuredTypes: Record<string, { caption: string; icon: string } | undefined> = {
  principalinsured: { caption: words.PRINCIPAL, icon: person },
  spouse: { caption: words.SPOUSE, icon: spouse },
  child: { caption: words.CHILD, icon: child },
  parent: { caption: words.PARENT, icon: parent },
}

/** The services number the members of one type. */
const typeOf = ({ insuredType }: PremiumRow) =>
  String(insuredType ?? '')
    .replace(/\d/g, '')
    .toLowerCase()

/** What each member of a family adds to its premium: the members of one type at a time, or the total. */
export class FamilyPremiums extends Component {
  members: readonly PremiumRow[] = []
  /** The type in sight; nothing for the total, which the screen shows itself. */
  insuredType = ''
  /**
   * Called after the new type has been drawn, with the empty text for the total.
   */
  onChange?: (insuredType: string) => void

  override draw(): void {
    // A set keeps the order of first appearance, so the buttons follow the order of the members.
    // "Child1" and "Child2" share the button "child".
    const types = [...new Set(this.members.map(typeOf))]
    render(
      html`<div class="insuredtypes">
          ${this.#button('', text.TOTAL_PREMIUM_PRICE, rupee)}
          ${types.map(type => this.#button(type, insuredTypes[type]?.caption ?? type, insuredTypes[type]?.icon))}
        </div>
        ${this.members.filter(member => typeOf(member) === this.insuredType).map(memberCard)}`,
      this,
    )
  }

  /**
   * A type that the table doesn't know still gets a button, with its own word as caption and the
   * drawing of a person.
   */
  #button(type: string, caption: string, drawing = person) {
    // The type has to change before the draw, which reads it for the pressed button and for the
    // cards.
    const choose = () => {
      this.insuredType = type
      this.draw()
      this.onChange?.(type)
    }
    // Without its type, a button inside a form would submit it.
    return html`<button type="button" aria-pressed=${type === this.insuredType} @click=${choose}>${icon(drawing)}${caption}</button>`
  }
}

function memberCard(member: PremiumRow): Content {
  const { firstName, lastName, age, relationship, paymentFrequency, totalPremium } = member
  const type = typeOf(member)
  // Where the relationship isn't in the list, the card falls back on the caption of the type, then
  // on the type itself.
  const relation = text.Family_Relationship_Field.find(({ value }) => value === relationship)?.displayvalue
  // Without riders in the quote, or for children and parents, the rider lines are left out instead
  // of standing there at 0.
  const hasRiders = records.QUOTEREQ?.containsRider && ['principalinsured', 'spouse'].includes(type)
  return html`<article class="member">
    <h3>${[firstName, lastName].filter(Boolean).join(' ')}</h3>
    <p>${relation ?? insuredTypes[type]?.caption ?? type}, ${text.SIMPLE_AGE} ${age}</p>
    <p class="total">${text.TOTAL_PREMIUM} (${word(paymentFrequency)})<b>${currencyFormat(totalPremium)}</b></p>
    ${partList([
      [text.BASE_PREMIUM, member.basicPremium],
      ...(hasRiders ? riders(member) : []),
      [text.TAX, member.serviceTaxAmount],
    ])}
  </article>`
}

/** The accident benefit comes with the term rider alone. */
const riders = ({ termRider, abRider, ...member }: PremiumRow): [Content, number][] => [
  [text.RIDER_PREMIUM, member.riderPremium],
  [yesOrNo(text.TERM_RIDER, isYes(termRider)), member.termRiderPremium ?? 0],
  ...(isYes(termRider)
    ? ([[yesOrNo(text.ACCIDENT_BENEFIT, isYes(abRider)), member.abRiderPremium ?? 0]] as [Content, number][])
    : []),
]

export const familypremiums = widget('familypremiums', FamilyPremiums)
