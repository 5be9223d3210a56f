/*
 * Builds the grievance page from labels, the feed's grievance texts and a button for the file of
 * each level. One feed serves both uses: when its items arrive, the list stores those headed
 * 'Files' under `FILES_DATA` and returns the grievances in the page's language as its rows. The
 * buttons ask the service for nothing themselves; a tap looks its file up by title in that record,
 * so what they open depends on the list having been received before.
 */
import pdf from '@material-design-icons/svg/filled/picture_as_pdf.svg?raw'
import { cleanMarkup } from '#core/content/cleanMarkup'
import { isInPageLanguage } from '#core/content/contentFeed'
import { openUpload } from '#core/content/uploads'
import { configUrl } from '#core/services/config'
import { kept } from '#core/session/kept'
import { locale } from '#core/texts/locale'
import { html, markup } from '#framework/markup'
import { toast } from '#framework/toast'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { zv_panel } from '#widgets/layout/panels'
import { type DashboardCommon, FeedList } from './FeedList'
import { MarketingScreen } from './MarketingScreen'
import { marketinglocale } from './marketinglocale'
import './GrievanceRedressal.css'

const text = locale.getConfigs(marketinglocale)

/** Who hears grievances at each level, and the title of the file that lists them, without blanks. */
const levels = [
  [text.GRIEVANCE_BRANCH_LEVEL, 'branchlevel'],
  [text.GRIEVANCE_DIVISIONAL_LEVEL, 'divisionallevel'],
  [text.GRIEVANCE_ZONAL_LEVEL, 'zonallevel'],
  [text.GRIEVANCE_CENTRAL_LEVEL, 'centrallevel'],
]

/** What there is to know of grievances. The same feed names the files behind the buttons. */
const grievances = widget(
  'grievances',
  class extends FeedList {
    feed = {
      address: configUrl.MARKETING_POSTERS_VIDEOS.GRIEVANCE,
      channel: 'Pelvo',
      signedIn: false,
      everyLanguage: true,
    }
    template = ({ title, body }: DashboardCommon) =>
      html`<p><b>${title}</b></p><div class="prose">${cleanMarkup(body)}</div>`
    override noneText = ''

    protected override receive(items: DashboardCommon[]) {
      // `reverse` turns the received array round in place, so `items` changes too. Because both
      // kinds are filtered from the turned list, `find` in `openFile` meets the item that the feed
      // sent last when two files share a title.
      const latestFirst = items.reverse()
      const ofKind = (kind: string) => latestFirst.filter(({ headline }) => headline === kind)
      // The buttons have their files even where the next visit can't fetch the list.
      kept.setRecord('FILES_DATA', ofKind('Files'))
      return ofKind('Grievance').filter(isInPageLanguage)
    }
  },
)

/** How the insurer handles grievances, and who answers for them. Visitors read it too. */
export class GrievanceRedressal extends MarketingScreen {
  constructor() {
    super(text.GRIEVANCE_HEADER_TEXT)
    const policy = zv_button({
      icon: pdf,
      tooltip: text.GRIEVANCE_POLICY,
      // The stored files are of every language, so the policy needs this condition to open in the
      // page's own. The levels' buttons pass none and take the first title that matches.
      handler: () => openFile('grievanceredressalpolicy', isInPageLanguage),
    })
    this.centerRegion.add(
      zv_panel({
        title: text.GRIEVANCE_TITLE,
        items: [
          zv_label({ text: text.GRIEVANCE_LABEL }),
          zv_label({ cls: 'row', text: html`${text.GRIEVANCE_POLICY} ${policy}` }),
          zv_label({ text: markup(text.GRIEVANCE_OFFICER) }),
          grievances(),
          ...levels.flatMap(([officer, file]) => [
            zv_label({ cls: 'officer', text: officer }),
            zv_button({ text: text.GRIEVANCE_CLICK_HERE, cls: 'link', handler: () => openFile(file) }),
          ]),
          zv_label({ cls: 'officer groupschemes', text: markup(text.GRIEVANCE_VAV) }),
        ],
      }),
    )
  }
}

/**
 * Compares titles without white space and in lower case, so 'Branch Level' is found as
 * 'branchlevel'; `name` must be given in that form. A missing title turns into 'undefined', which
 * matches none of the names used here.
 */
function openFile(name: string, isWanted = (_file: DashboardCommon) => true): void {
  const files = kept.getRecord('FILES_DATA') as DashboardCommon[] | undefined
  const file = Array.isArray(files)
    ? files.find(file => String(file?.title).replace(/\s/g, '').toLowerCase() === name && isWanted(file))
    : undefined
  // With no record or no match, `openUpload` is called with undefined; its falsy result is what
  // brings up the message.
  if (!openUpload(file?.contentFile)) toast(text.NO_RECORDS_FOUND)
}

export const grievanceredressal = widget('grievanceredressal', GrievanceRedressal)
