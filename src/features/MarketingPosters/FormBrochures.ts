/*
 * Offers brochures and forms in two screens that share one list of forms. The first puts brochures
 * and forms side by side as tabs; the second shows the forms of one group, chosen in a select
 * field. Both lists leave loading and filtering to `FeedList`. The chosen group is kept with the
 * page's place, so that it is there again when the screen is rebuilt.
 */
import pdf from '@material-design-icons/svg/filled/picture_as_pdf.svg?raw'
import { chosenHere, keepChosen } from '#core/pages/place'
import { configUrl } from '#core/services/config'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { locale } from '#core/texts/locale'
import { widget } from '#framework/widget'
import { zv_select } from '#widgets/fields/choice'
import { FeedList } from './FeedList'
import { feedtabs } from './FeedTabs'
import { feedRow, picture } from './feedRow'
import { MarketingScreen } from './MarketingScreen'
import { marketinglocale } from './marketinglocale'

const text = locale.getConfigs(marketinglocale)

export const brochuresdataview = widget(
  'brochuresdataview',
  class extends FeedList {
    feed = { address: configUrl.FORMS_AND_BROUCHERS.BROUCHERS }
    template = feedRow({
      figure: item => picture(item.images),
      opens: item => item.files,
      shareAs: 'brochure',
    })

    /** Visitors get the forms beside it, but no brochures. */
    override async load() {
      // Without a token nothing is requested, and the list's items stay unset. `FeedList`
      // therefore calls this again whenever the list is connected anew, and the brochures load
      // then if there is a token by that time.
      if (UserInfoFactory.getWebToken()) return super.load()
      this.emptyText = this.noneText
      this.rows = []
      this.draw()
    }
  },
)

export const formsdataview = widget(
  'formsdataview',
  class extends FeedList {
    feed = { address: configUrl.FORMS_AND_BROUCHERS.FORMS, signedIn: false }
    template = feedRow({
      icon: pdf,
      // The title holds the code of the form's group, such as PS-LOANS, so the description serves
      // as the heading.
      heading: item => (item.title ? item.contentDescription : ''),
      opens: item => item.contentFile,
      shareAs: 'form',
    })
  },
)

/** What an agent takes to a customer: brochures of the plans, and forms to fill in. */
export class FormBrochuresLanding extends MarketingScreen {
  override hasVuzaStart = true

  constructor() {
    const tabs = [
      { text: text.Brochures, page: brochuresdataview() },
      { text: text.FORMS, page: formsdataview() },
    ]
    super(text.FOREM_BROCHURES, feedtabs({ cls: 'switch', tabs }))
  }
}

export const formbrochureslanding = widget('formbrochureslanding', FormBrochuresLanding)

/** How the content service names the groups of forms. */
const groups: Record<string, string> = {
  ASSIGNMENT: 'PS-ASSIGNMENT',
  ALTERATION: 'PS-ALTERATION',
  REVIVAL: 'PS-REVIVALS',
  LOAN: 'PS-LOANS',
  NOMINATION: 'PS-NOMINATION',
  SSS: 'PS-SSS',
  IPP: 'IPP',
  HEALTH: 'HEALTH',
  DUPLICATE: 'PS-DUPLICATE',
  MISCELLANEOUS: 'MISCELLANEOUS',
}

/** The forms by group, also for visitors. */
export class NewFormsLanding extends MarketingScreen {
  override hasVuzaStart = true

  constructor() {
    const forms = formsdataview()
    // Compares exactly: LOAN shows the items titled PS-LOANS. It may run before the feed has
    // arrived, because the list remembers the condition and applies it on loading.
    const show = (group: string) => forms.filter(({ title }) => title === groups[group])
    const selectForm = zv_select({
      name: 'selectForm',
      label: text.SELECT_FORMS,
      rows: text.SELECT_FORM_VALUES,
      displayField: 'name',
      valueField: 'value',
      value: chosenHere<string>() ?? 'ALTERATION',
      onChange: group => {
        keepChosen(group)
        show(group)
      },
    })
    super(text.DOWNLOAD_FORMS, selectForm, forms)
    // Applies the first choice, which is the kept group or else ALTERATION; otherwise the list
    // would show the forms of all groups under a field that names one.
    show(selectForm.value)
  }
}

export const newformbrochureslanding = widget('newformbrochureslanding', NewFormsLanding)
