import { currencyFormat } from '#core/formats/amounts'
import { locale } from '#core/texts/locale'
import type { Series } from '#framework/MarkedDraw'
import { html } from '#framework/markup'
import type { Tab } from '#framework/TabPanel'
import { zv_cartesian } from '#widgets/content/charts'
import { zv_label } from '#widgets/content/label'
import { zv_container } from '#widgets/layout/containers'
import { qnicommonLocale } from '../qnicommonLocale'
import type { IllustrationYearRow } from '../serviceTypes'

const text = locale.getConfigs(qnicommonLocale)
const { afterYears, inYear } = locale.getConfigs({
  IN_En: {
    afterYears: (years: number) => `after ${years} years`,
    inYear: (year: number) => `in year ${year}`,
  },
  IN_Hi: { afterYears: (years: number) => `${years} वर्ष बाद`, inYear: (year: number) => `वर्ष ${year} में` },
})

/** The two gains that are assumed. */
const scenarios = [
  {
    field: 'totalScenario1',
    title: text.DEATH_BENEFIT_PERCENTAGE_4,
    caption: text.DEATH_SCENARIO_4,
    color: '#0b4a7a',
  },
  {
    field: 'totalScenario2',
    title: text.DEATH_BENEFIT_PERCENTAGE_8,
    caption: text.DEATH_SCENARIO_8,
    color: '#a8480c',
  },
] as const satisfies (Series & { caption: string })[]

const rupees = new Intl.NumberFormat(locale.getLocale() === 'IN_Hi' ? 'hi-IN' : 'en-IN', {
  notation: 'compact',
})

/** What is paid out in some years, what the policy is worth in each, or what it covers from the first one on. */
type Benefit = 'payout' | 'worth' | 'cover'

/**
 * The last year's amounts in large figures, with the first year's of a cover, and the chart of all years. Nobody needs
 * to tell the gains by their colours: bars stand in the figures' order, and the second line is dashed.
 */
function page(rows: IllustrationYearRow[], benefit: Benefit) {
  const isOverTime = benefit !== 'payout'
  const isCover = benefit === 'cover'
  const ends = rows.filter((_, at) => at === rows.length - 1 || (isCover && at === 0))
  const when = isCover ? inYear : afterYears
  return zv_container({
    items: [
      zv_label({
        text: html`<dl class="scenarios">${scenarios.map(
          ({ field, caption, color }) =>
            html`<div style="--color: ${color}"><dt>${caption}</dt>${ends.map(
              year => html`<dd>${currencyFormat(year[field])} <small>${when(year.endOfYear)}</small></dd>`,
            )}</div>`,
        )}</dl>`,
      }),
      zv_cartesian({
        rows: rows as never,
        kind: isOverTime ? 'lines' : 'bars',
        series: scenarios.map(scenario => ({
          ...scenario,
          striped: isOverTime && scenario === scenarios[1],
        })),
        category: 'endOfYear',
        categoryTitle: isOverTime ? text.POLICY_TERM : text.ID_D2CQNI_MATURITY_YEAR_TEXT,
        valueTitle: text.ID_D2CQNI_AMOUNT_TEXT,
        valueLabel: value => rupees.format(value),
        barWidth: 80,
        legend: 'none',
      }),
    ],
  })
}

/**
 * A tab for each kind of benefit that the plan has. One without amounts hands over to the next, and if that has none
 * either, to the first that has.
 */
export function illustrationTabs(
  lists: Record<'maturity' | 'surrender' | 'death' | 'survival', IllustrationYearRow[]>,
): { tabs: Tab[]; active: number } {
  const { maturity, surrender, death, survival } = lists
  const tab = (text: string, rows: IllustrationYearRow[], benefit: Benefit): Tab => ({
    text,
    hidden: !rows.length,
    page: rows.length ? page(rows, benefit) : undefined,
  })
  const tabs = [
    tab(text.MATURITY, maturity, 'payout'),
    tab(text.ID_D2CQNI_SURRENDER_TEXT, surrender, 'worth'),
    tab(text.DEATH, death, 'cover'),
    // Long as it is, it may take two lines.
    tab(text.ID_D2CQNI_SURVIVAL_TEXT.replace('/', '/\u200b'), survival, 'payout'),
  ]
  const next = tabs.slice(0, -1).findLastIndex(({ hidden }) => hidden) + 1
  return { tabs, active: tabs[next].hidden ? tabs.findIndex(({ hidden }) => !hidden) : next }
}
