import { rowsOf } from '#core/services/rowsOf'
import type { Settings } from '#framework/Component'
import { html, icon, render } from '#framework/markup'
import { widget } from '#framework/widget'
import { zv_label } from '#widgets/content/label'
import { composite } from '#widgets/layout/composite'
import { Container, zv_container } from '#widgets/layout/containers'
import { type Panel, zv_panel } from '#widgets/layout/panels'
import './Steps.css'

interface Step {
  text: string
  /** A style class of the page's icon font, or the text of an icon's file. */
  fontAwesomeicon?: string
}

/** Numbered tiles, two in a row, each on a ground of its own colour. */
export const zv_steplistcontainer = ({
  stepList,
  ...settings
}: Settings<Container> & {
  stepList?: readonly (Step & { colorCode?: string })[] | null
} = {}): Container =>
  composite(
    'zv_steplistcontainer',
    rowsOf(stepList).map((step, at) => {
      const tile = zv_label({
        cls: 'labelblockCls',
        text: html`<b>${at + 1}</b>${icon(step.fontAwesomeicon)}<span>${step.text}</span>`,
      })
      tile.style.backgroundColor = step.colorCode ?? ''
      return tile
    }),
    settings,
  )

/** The steps of a process in one row. */
export const zv_processstepcontainer = ({
  processData,
  ...settings
}: Settings<Panel> & {
  processData?: readonly Step[] | null
} = {}): Panel =>
  zv_panel({
    ...settings,
    items: [
      zv_container({
        itemId: 'srfprogress',
        items: rowsOf(processData).map(step =>
          zv_label({ text: html`${icon(step.fontAwesomeicon)}<span>${step.text}</span>` }),
        ),
      }),
    ],
  }).set({ cls: 'zv_processstepcontainer' })

interface MenuIcon extends Settings<Container> {
  /** As the icons of steps. */
  menuIcon?: string
  stepText?: string
  stepNo?: number
}

/** One numbered tile of a menu. */
export const zv_menuIcon = ({
  menuIcon = '',
  stepText = '',
  stepNo = 0,
  ...settings
}: MenuIcon = {}): Container =>
  composite(
    'zv_menuIcon',
    [zv_label({ text: html`<b>${stepNo}</b>${icon(menuIcon)}<span>${stepText}</span>` })],
    settings,
  )

/** How far somebody has come: the steps before `activeStep` are reached. */
export class Stepper extends Container {
  activeStep = 0
  numberOfSteps = 0
  /** Style classes of the page's icon font, or the texts of the icons' files. */
  stepIcons: readonly string[] | null = []
  stepText: readonly string[] | null = []

  /** Notes how far somebody has come. `getActiveStep` shows it. */
  setActiveStep(step: number): void {
    this.activeStep = step
  }

  getActiveStep(): void {
    this.draw()
  }

  override draw(): void {
    const steps = Array.from({ length: this.numberOfSteps }, (_, at) => at)
    const { activeStep, stepIcons, stepText } = this
    render(
      html`<ol>${steps.map(
        at => html`<li class=${at < activeStep ? 'reached' : ''} aria-current=${at === activeStep - 1 ? 'step' : 'false'}>
          ${icon(stepIcons?.[at])}<span>${stepText?.[at]}</span>
        </li>`,
      )}</ol>`,
      this,
    )
  }
}
export const zv_mstepper = widget('zv_mstepper', Stepper)
