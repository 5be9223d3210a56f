/*
 * Lets the user search the saved quotes by number, name or a span of dates, and hands the matches
 * to whoever set `onFound`. The field handlers keep the search button in step with what is filled
 * in. On submit, `rulesFor` supplies the checks for the chosen criterion, and `requestFor` turns
 * the form's values into the body of the service call. Where `find` returns false, the window
 * stays open with what was typed; otherwise it closes, and a search without a result ends in
 * `onReset`.
 */
import { formatDateYmd, toDate } from '#core/formats/dates'
import type { Check, Model, Rule } from '#core/forms/rules'
import { validateForm } from '#core/forms/validateForm'
import type { Call, Reply } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { resultOf } from '#core/services/results'
import { rowsOf } from '#core/services/rowsOf'
import { locale } from '#core/texts/locale'
import { toast } from '#framework/toast'
import { widget } from '#framework/widget'
import { SearchWindow as BaseWindow } from '#widgets/forms/SearchWindow'
import { englishLetters } from '../personRules'
import { qnicommonLocale } from '../qnicommonLocale'
import { callQuoteService, isHandled, say } from '../quoteService'
import type { ApplicationSearchRequest, SavedQuote, SavedQuotesReply } from '../serviceTypes'
import { landingLocale } from './landingLocale'

const common = locale.getConfigs(qnicommonLocale)
const text = locale.getConfigs(landingLocale)

/**
 * Equal dates are not later, so a search from one day to the same day passes.
 */
const isLater = (one: unknown, other: unknown) => toDate(one as string) > toDate(other as string)

/**
 * Within this check, the member `toDate` of the third parameter hides the imported function of
 * that name. Converting the dates therefore has to stay in `isLater`, which is declared outside.
 */
const checkFromDate: Check = (fromDate, _rule, { toDate }) => {
  // Goes first, so a date in the future gets this message even where it lies after the to date as
  // well.
  if (isLater(fromDate, new Date())) return text.FROM_IN_FUTURE
  return isLater(fromDate, toDate) ? text.FROM_AFTER_TO : undefined
}
const checkToDate: Check = toDate => (isLater(toDate, new Date()) ? text.TO_IN_FUTURE : undefined)

const date = (missing: string, check: Check): Rule[] => [
  { type: 'presence', message: missing },
  { type: 'dateformat' },
  { type: 'own', check },
]

/**
 * Built anew for each submit, because the rules of `criteriaValue` depend on the criterion: a date
 * search has no text to check, and only a name must be in English letters. The pattern takes
 * letters, digits, underscores, blanks, dots and hyphens, so "A-12.3" passes and "12/3" doesn't.
 */
const rulesFor = (criteria: ApplicationSearchRequest['criteria']): Model => ({
  criteria: [{ type: 'presence', message: text.NO_CRITERION }],
  toDate: date(text.NO_TO_DATE, checkToDate),
  fromDate: date(text.NO_FROM_DATE, checkFromDate),
  criteriaValue:
    criteria === 'Date'
      ? []
      : [
          { type: 'presence', message: text.MISSING[criteria] },
          ...(criteria === 'ZOZApplicantName' ? [englishLetters] : []),
          { type: 'format', matcher: /^[\w .-]+$/, message: text.INVALID[criteria] },
        ],
})

/** What the saved quotes are searched for, as it was typed. */
export type Search = Pick<ApplicationSearchRequest, 'criteria' | 'criteriaValue'> &
  Record<'fromDate' | 'toDate', string>

/** Searches the saved quotes by number, name or date. */
export class SearchWindow extends BaseWindow {
  override itemId = 'qnisearchwindow'
  override searchStore = common.SearchCriteriaForZOZ
  override clear = () => this.onClear()
  override searchApplication = () => void this.onSearchApplication()
  /**
   * The owner hears of it only after the window has closed.
   */
  override onclearFilter = () => {
    this.close()
    this.onReset()
  }

  /**
   * Does nothing until the owner of the window assigns its own function, and so does `onReset`.
   */
  onFound = (_quotes: SavedQuote[], _search: Search): void => {}
  /** The whole list is wanted again. */
  onReset = (): void => {}

  open(): void {
    this.onClear()
    this.show()
  }

  /**
   * The fields are hidden as well as emptied: after the reset no criterion is chosen that would
   * need them.
   */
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

  /**
   * Works one way for the clear button: it is enabled together with the search, but stays enabled
   * when the text or a date is taken out again.
   */
  private allowSearch(isAllowed: boolean) {
    this.next.set({ disabled: !isAllowed })
    if (isAllowed) this.clearButton.set({ disabled: false })
  }

  private async onSearchApplication() {
    const search = this.searchForm.values as unknown as Search
    if (!validateForm(this.searchForm, rulesFor(search.criteria))) return
    if (!(await this.find(search))) toast(common.NETWORK_ERROR)
  }

  /** Asks for saved quotes. Be it for all or for some: the list shows those that were asked for last. */
  quotes(address: string, options: Pick<Call, 'method' | 'body'>): Promise<Reply<SavedQuotesReply>> {
    return callQuoteService(this, address, { ...options, question: 'quotes', mask: true, reads: true })
  }

  /** Says whether the service has answered. */
  async find(search: Search): Promise<boolean> {
    const { ok, body } = await this.quotes(configUrl.zoz.ZOZ_APPLICATION_SEARCH, { body: requestFor(search) })
    // Must come before `close()`, so that a failed search can be repeated without typing it again.
    if (!ok || !isHandled(body)) return false
    this.close()
    const code = resultOf(body)?.resultCode
    // Any other code shows a message, and `onReset` waits until that is done. It still counts as
    // an answer, so `true` is returned and no network error appears.
    if (code === '2201') this.onFound(rowsOf(body.basicDetails, ['quoteNumber']), search)
    else say(code === '2202' ? text.NOTHING_FOUND : text.NO_RESULT).then(this.onReset)
    return true
  }
}

function requestFor({ criteria, criteriaValue, fromDate, toDate }: Search): ApplicationSearchRequest {
  // Covers whole days: the same day at both ends runs from its first second to its last.
  if (criteria === 'Date')
    return {
      criteria,
      criteriaValue: '',
      fromDate: `${formatDateYmd(fromDate)}T00:00:00`,
      toDate: `${formatDateYmd(toDate)}T23:59:59`,
    }
  // Only a quote number goes through `makeDatahide`; a name travels as it was typed.
  const isNumber = criteria === 'ZOZApplicationID'
  return {
    criteria,
    criteriaValue: isNumber ? Qevsecureutil.makeDatahide(criteriaValue) : criteriaValue,
    fromDate: null,
    toDate: null,
  }
}

export const qnisearchwindow = widget('qnisearchwindow', SearchWindow)
