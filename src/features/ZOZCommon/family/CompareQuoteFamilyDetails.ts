/*
 * Lists the insured family members as cards, from which they can be changed or deleted, and leads
 * to the screen that adds one. load fetches the family, fills the list and may enable the quote
 * button of the form underneath. A deletion runs load again, so the list then shows what was
 * fetched and not what was expected. Signed-in users delete through the service, while a visitor's
 * family is kept again without the member.
 */
import cake from '@material-design-icons/svg/filled/cake.svg?raw'
import bin from '@material-design-icons/svg/filled/delete.svg?raw'
import edit from '@material-design-icons/svg/filled/edit.svg?raw'
import add from '@material-design-icons/svg/filled/person_add.svg?raw'
import { zvbase64 } from '#core/services/zvbase64'
import { locale } from '#core/texts/locale'
import { find } from '#framework/find'
import { ask } from '#framework/MessageBox'
import { html, icon, markup } from '#framework/markup'
import { router } from '#framework/router'
import { toast } from '#framework/toast'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { zv_dataview } from '#widgets/content/lists'
import { zv_container } from '#widgets/layout/containers'
import { QuoteScreen } from '../QuoteScreen'
import { qnicommonLocale } from '../qnicommonLocale'
import type { QuickQuoteCoverage } from '../quoteform/QuickQuoteCoverage'
import { isSignedIn, quoteRoute, say } from '../quoteService'
import type { FamilyMember } from '../serviceTypes'
import { backToCoverage, deleteMember, fetchFamily, idOf, isTooOld, keepFamily } from './family'
import { familyLocale } from './familyLocale'
import './family.css'

const text = locale.getConfigs(qnicommonLocale)
const words = locale.getConfigs(familyLocale)

/** Who is insured besides the principal insured. */
export class CompareQuoteFamilyDetails extends QuoteScreen {
  override itemId = 'comparequotefamilydetails'
  override caption = text.FAMILY_MEMBERS
  override step = 'quote' as const
  override next = 'zoz/addfamily'

  members = zv_dataview<FamilyMember>({
    emptyText: text.NO_FAMILY_DETAILS,
    // relationshipNames is declared below the class. That works because this runs only when a row
    // is drawn, after the whole module has been evaluated. Without an id a member can't be named
    // in the edit route, so its button is disabled.
    template: member => html`<article class="member">
      <div>
        <h3>${[member.firstName, member.middleName, member.lastName].filter(Boolean).join(' ')}</h3>
        <p>(${relationshipNames.get(member.relationship)})</p>
        <p class="years">${icon(cake)}${member.age} ${text.YEARS}</p>
      </div>
      ${zv_button({ icon: edit, tooltip: words.EDIT, disabled: !idOf(member), handler: () => this.onEdit(member) })}
      ${zv_button({ icon: bin, tooltip: words.DELETE, cls: 'delete', handler: () => this.onDelete(member) })}
    </article>`,
  })
  override content = [
    zv_container({
      cls: 'listhead',
      items: [
        zv_label({ text: html`<h2>${text.FAMILY_MEMBERS}</h2>` }),
        zv_button({ icon: add, tooltip: words.ADD, cls: 'round', handler: () => this.onAddFamily() }),
      ],
    }),
    this.members,
  ]
  override buttons = [zv_button({ text: words.BACK, cls: 'main', handler: backToCoverage })]

  /** Asks who is insured. False when nobody can tell: then what was there before stays. */
  override async load(): Promise<boolean> {
    this.commontab.set({ illustrates: false })
    const { ok, family } = await fetchFamily(this)
    if (!ok) {
      // Not awaited, so load can report its failure while the message is still open.
      say(text.NETWORK_ERROR)
      return false
    }
    // Brothers and sisters may be on record, but this plan doesn't insure them.
    const shown = family.filter(({ relationship }) => !['B', 'R'].includes(relationship))
    this.members.set({ rows: shown })

    // The form underneath can ask for a price once every member has a cash benefit, or when there are none.
    const isComplete = shown.every(member => member.hospitalCashBenefit && !isTooOld(member))
    // An empty list passes every(), hence the second half. With no family at all the button is
    // enabled; with only a brother on record, shown is empty but family isn't, and the button
    // stays as it is. Nothing here disables it again.
    if (isComplete && (shown.length || !family.length))
      find<QuickQuoteCoverage>('quickquotecoverage')?.quoteButton.set({ disabled: false })
    return true
  }

  onAddFamily(): void {
    router.redirectTo(quoteRoute('zoz/addfamily', this.quoteNumber))
  }

  /**
   * The last part of the route tells the next screen whom to change: the encoded profile id for
   * signed-in users, the member's own id for visitors. onAddFamily leaves that part out.
   */
  onEdit({ id, profileId }: FamilyMember): void {
    const member = isSignedIn() ? zvbase64.checkAndEncode(profileId) : id
    router.redirectTo(`${quoteRoute('zoz/addfamily', this.quoteNumber)}/${member}`)
  }

  async onDelete(member: FamilyMember): Promise<void> {
    const answer = await ask({
      title: words.CONFIRM,
      text: markup(words.WILL_BE_DELETED),
      buttons: { cancel: words.CANCEL, delete: words.DELETE },
    })
    // Any other answer, not just cancel, leaves the member in place.
    if (answer !== 'delete') return
    if (isSignedIn()) await deleteMember(this, member)
    else keepFamily(this.members.rows.filter(({ id }) => id !== member.id))
    // If the family can't be fetched, the old rows remain and still contain the member. Only after
    // a successful load does finding the member there mean that the deletion failed.
    const isKnown = await this.load()
    if (isKnown && this.members.rows.some(each => idOf(each) === idOf(member))) toast(words.NOT_DELETED)
  }
}

/**
 * Leads from the code stored with a member to the words shown on the card, built once when the
 * module loads.
 */
const relationshipNames = new Map(
  text.Family_Relationship_Field.map(({ value, displayvalue }) => [value, displayvalue]),
)

export const comparequotefamilydetails = widget('comparequotefamilydetails', CompareQuoteFamilyDetails)
