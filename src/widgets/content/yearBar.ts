import { yearSoFar } from '#core/formats/dates'
import { filled } from '#core/forms/ruleTexts'
import { locale } from '#core/texts/locale'
import { type Content, html } from '#framework/markup'
import './yearBar.css'

const text = locale.getConfigs({
  IN_En: { passed: '{0}% of the financial year has passed' },
  IN_Hi: { passed: 'वित्तीय वर्ष का {0}% बीत चुका है' },
})

const passed = () => Math.round(yearSoFar() * 100)

/** How much of a year's target has been reached, as a bar: a brown one when that is less than has passed of the year. */
export const yearBar = (percent: number): Content =>
  html`<span class="yearbar ${percent < passed() ? 'late' : ''}" style="--year: ${passed()}%"
    ><i style="width: ${Math.min(100, percent)}%"></i
  ></span>`

/** Says what the stroke on these bars is: once is enough for all that stand together. */
export const yearNote = (): Content => html`<small class="yearnote">${filled(text.passed, passed())}</small>`
