import './charts.css'
import { CartesianChart } from '#framework/CartesianChart'
import { LyingBars } from '#framework/LyingBars'
import { PolarChart } from '#framework/PolarChart'
import { widget } from '#framework/widget'

/** Charts. They travel only with the screens that show one. */

export const zv_cartesian = widget('zv_cartesian', class extends CartesianChart {})
export const zv_lyingbars = widget('zv_lyingbars', class extends LyingBars {})
export const zv_polarchart = widget('zv_polarchart', class extends PolarChart {})
