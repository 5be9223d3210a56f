import { formatDateYmd, toDate } from '#core/formats/dates'
import { checks, type Model, type Rule } from '#core/forms/rules'
import { validateForm } from '#core/forms/validateForm'
import { configUrl } from '#core/services/config'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { rowsOf } from '#core/services/rowsOf'
import { locale } from '#core/texts/locale'
import { toast } from '#framework/toast'
import { widget } from '#framework/widget'
import { SearchWindow as BaseWindow } from '#widgets/forms/SearchWindow'
import { qnicommonLocale } from '../qnicommonLocale'
import { callQuoteService, say } from '../quoteService'
import type { ApplicationSearchRequest, SavedQuote, SavedQuotesReply } from '../serviceTypes'
import { landingLocale } from './landingLocale'

const common = locale.getConfigs(qnicommonLocale)
const text = locale.getConfigs(landingLocale)

const isLater = (one: unknown, other: unknown) => toDate(one as string) > toDate(other as string)

checks.fromdatevalidator = (fromDate, _rule, { toDate }) => {
  if (isLater(fromDate, new Date())) return text.FROM_IN_FUTURE
  return isLater(fromDate, toDate) ? text.FROM_AFTER_TO : undefined
}
checks.todatevalidator = toDate => (isLater(toDate, new Date()) ? text.TO_IN_FUTURE : undefined)

const date = (missing: string, type: string): Rule[] => [
  { type: 'presence', message: missing },
  { type: 'dateformat' },
  { type },
]

const rulesFor = (criteria: ApplicationSearchRequest['criteria']): Model => ({
  criteria: [{ type: 'presence', message: text.NO_CRITERION }],
  toDate: date(text.NO_TO_DATE, 'todatevalidator'),
  fromDate: date(text.NO_FROM_DATE, 'fromdatevalidator'),
  criteriaValue:
    criteria === 'Date'
      ? []
      : [
          { type: 'presence', message: text.MISSING[criteria] },
          { type: 'format', matcher: /^[\w .-]+$/, message: text.INVALID[criteria] },
        ],
})

/** Searches the saved quotes by number, name or date. */
export class SearchWindow extends BaseWindow {
  override itemId = 'qnisearchwindow'
  override searchStore = common.SearchCriteriaForZOZ
  override clear = () => this.onClear()
  override searchApplication = () => void this.onSearchApplication()
  override onclearFilter = () => {
    this.close()
    this.onReset()
  }

  onFound = (_quotes: SavedQuote[]): void => {}
  /** The whole list is wanted again. */
  onReset = (): void => {}

  open(): void {
    this.onClear()
    this.show()
  }

  private onClear() {
    this.searchForm.reset()
    for (const field of [this.criteriaValue, this.fromDate, this.toDate]) field.set({ hidden: true })
  }

  onCriteriaValueChange(): void {
    this.allowSearch(!!this.criteriaValue.value)
  }

  onFromDateChange(): void {
    this.allowSearch(!!this.fromDate.value && !!this.toDate.value)
  }

  onToDateChange(): void {
    this.onFromDateChange()
  }

  private allowSearch(isAllowed: boolean) {
    this.next.set({ disabled: !isAllowed })
    if (isAllowed) this.clearButton.set({ disabled: false })
  }

  private async onSearchApplication() {
    const criteria = this.criteria.value as ApplicationSearchRequest['criteria']
    if (!validateForm(this.searchForm, rulesFor(criteria))) return
    const { ok, body } = await callQuoteService<SavedQuotesReply>(
      this,
      configUrl.zoz.ZOZ_APPLICATION_SEARCH,
      {
        body: this.request(criteria),
        mask: true,
      },
    )
    if (!ok) return toast(common.NETWORK_ERROR)
    this.close()
    const code = body.resultInfoList?.[0]?.resultCode
    if (code === '2201') return this.onFound(rowsOf(body.basicDetails))
    await say(code === '2202' ? text.NOTHING_FOUND : text.NO_RESULT)
    this.onReset()
  }

  private request(criteria: ApplicationSearchRequest['criteria']): ApplicationSearchRequest {
    const value = this.criteriaValue.value
    if (criteria !== 'Date')
      return {
        criteria,
        criteriaValue: criteria === 'ZOZApplicationID' ? Qevsecureutil.makeDatahide(value) : value,
        fromDate: null,
        toDate: null,
      }
    return {
      criteria,
      criteriaValue: '',
      fromDate: `${formatDateYmd(this.fromDate.value)}T00:00:00`,
      toDate: `${formatDateYmd(this.toDate.value)}T23:59:59`,
    }
  }
}

export const qnisearchwindow = widget('qnisearchwindow', SearchWindow)
