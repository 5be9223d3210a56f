/*
 * Shows the chart widgets side by side in one stand of the gallery: bars upright, lying and
 * stacked, lines, and rings. The charts share a few small sets of rows and the same two series, so
 * that differences come from the options and not from the data.
 */
import { zv_cartesian, zv_lyingbars, zv_polarchart } from '#widgets/content/charts'
import { stand } from './stand'

const [blue, orange] = ['#00529c', '#f5a623']
const years = [
  { field: 'now', title: 'This year', color: blue },
  { field: 'past', title: 'Last year', color: orange, striped: true },
]
/**
 * Gives 7, 8, 9 for now and 9, 6, 3 for past, so that each series is the higher one somewhere. One
 * name has a line break, to show a label of two lines.
 */
const plans = ['Endowment', 'Money\nback', 'Pension'].map((plan, at) => ({
  plan,
  now: 7 + at,
  past: 9 - at * 3,
}))
/**
 * The line for now runs 400, 1300, 2200, 3100 and ends there, while past goes on to 4100.
 */
const months = ['Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep'].map((month, at) => ({
  month,
  now: at < 4 ? 900 * at + 400 : undefined,
  past: 700 * at + 600,
}))

stand(
  'zv_cartesian, zv_lyingbars, zv_polarchart',
  zv_cartesian({ title: 'Bars', rows: plans, category: 'plan', series: years, hasFigures: true }),
  zv_cartesian({
    title: 'Bars that can be dragged',
    rows: plans,
    category: 'plan',
    categoryTurn: -45,
    series: years,
    valueTitle: 'Policies',
    editable: true,
  }),
  zv_lyingbars({
    title: 'Bars on their side',
    rows: plans,
    category: 'plan',
    series: years,
    valueTitle: 'Policies',
    editable: true,
  }),
  zv_cartesian({ title: 'Stacked bars', kind: 'stacked', rows: plans, category: 'plan', series: years }),
  zv_cartesian({
    title: 'Lines',
    kind: 'lines',
    rows: months,
    category: 'month',
    categoryTitle: 'Month',
    series: years,
    valueTitle: 'Commission in thousands (₹)',
    // The rows hold rupees and the title speaks of thousands, so 3100 is labelled 3.1.
    valueLabel: rupees => rupees / 1000,
  }),
  zv_cartesian({
    title: 'Bars with a colour each, and a depth',
    rows: plans,
    category: 'plan',
    series: [{ field: 'now', title: '', color: [blue, orange] }],
    depth: 12,
  }),
  zv_polarchart({
    title: 'Rings',
    rings: [
      { title: 'In force', percentage: 80, color: blue, rest: '#dbecf8', text: '80%' },
      { title: 'Lapsed', percentage: 20, color: orange, rest: '#dbecf8', text: '20%' },
    ],
  }),
  zv_polarchart({
    title: 'Completed',
    thickness: 30,
    text: '71%',
    rings: [{ title: 'Completed', percentage: 71, color: '#7ce00f', rest: '#eee' }],
  }),
)
