import chevron from '@material-design-icons/svg/filled/chevron_right.svg?raw'
import { rowsOf } from '#core/services/rowsOf'
import type { Settings } from '#framework/Component'
import { callHandler } from '#framework/handler'
import { html, icon } from '#framework/markup'
import { zv_label } from '#widgets/content/label'
import { zv_checkbox } from '#widgets/fields/choice'
import { composite } from '#widgets/layout/composite'
import type { Container } from '#widgets/layout/containers'
import './Consent.css'

interface Consent extends Settings<Container> {
  consentData?: readonly { text: string; value?: boolean }[] | null
  /** Stands in red above the boxes. */
  customerConsentNote?: string
}

/** What somebody has to agree to. A tick calls `onCheckconsent` of the screen, its removal `onUncheckconsent`. */
export const zv_consentcontainer = ({
  consentData,
  customerConsentNote,
  ...settings
}: Consent = {}): Container =>
  composite(
    'zv_consentcontainer',
    [
      ...(customerConsentNote
        ? [zv_label({ itemId: 'customerConsentNoteRef', text: customerConsentNote, cls: 'warning' })]
        : []),
      ...rowsOf(consentData).map(({ text, value }) =>
        zv_checkbox({
          name: 'agreebox',
          label: text,
          value: value === true,
          required: true,
          onChange: (isTicked, box) =>
            callHandler(isTicked ? 'onCheckconsent' : 'onUncheckconsent', box, box),
        }),
      ),
    ],
    settings,
  )

interface Disclaimer extends Settings<Container> {
  disclaimerData?:
    | readonly {
        text: string
        /** Only the first of its elements is shown. */
        subTextList?: readonly { data: readonly { text: string }[] | null }[] | null
      }[]
    | null
}

/** What the insurer doesn't answer for, with the finer points below each. */
export const zv_disclaimercontainer = ({ disclaimerData, ...settings }: Disclaimer = {}): Container =>
  composite(
    'zv_disclaimercontainer',
    rowsOf(disclaimerData).map(({ text, subTextList }) =>
      zv_label({
        text: html`<p>${icon(chevron)}${text}</p>
          <ul>${rowsOf(rowsOf(subTextList)[0]?.data).map(point => html`<li>${point.text}</li>`)}</ul>`,
      }),
    ),
    settings,
  )
