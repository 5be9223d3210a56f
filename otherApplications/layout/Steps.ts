import { html, icon, render } from '#framework/markup'
import { widget } from '#framework/widget'
import { zv_label } from '#widgets/content/label'
import { composite } from '#widgets/layout/composite'
import { Container } from '#widgets/layout/containers'
import './Steps.css'

interface Step {
  text: string
  /** The text of an icon's file. */
  icon: string
}

/** Numbered tiles, two in a row, each on a ground of its own colour. */
export const zv_steplistcontainer = ({
  stepList = [],
}: {
  stepList?: readonly (Step & { colorCode: string })[]
}): Container =>
  composite(
    'zv_steplistcontainer',
    stepList.map((step, at) => {
      const tile = zv_label({
        cls: 'labelblockCls',
        text: html`<b>${at + 1}</b>${icon(step.icon)}<span>${step.text}</span>`,
      })
      tile.style.backgroundColor = step.colorCode
      return tile
    }),
  )

/** The steps of a process in one row. */
export const zv_processstepcontainer = ({ processData = [] }: { processData?: readonly Step[] }): Container =>
  composite(
    'zv_processstepcontainer',
    processData.map(step => zv_label({ text: html`${icon(step.icon)}<span>${step.text}</span>` })),
    { itemId: 'srfprogress' },
  )

/** One numbered tile of a menu. */
export const zv_menuIcon = ({ menuIcon = '', stepText = '', stepNo = 0 }): Container =>
  composite('zv_menuIcon', [
    zv_label({ text: html`<b>${stepNo}</b>${icon(menuIcon)}<span>${stepText}</span>` }),
  ])

/** How far somebody has come: the steps before `activeStep` are reached. */
export class Stepper extends Container {
  activeStep = 0
  numberOfSteps = 0
  /** The texts of the icons' files. */
  stepIcons: readonly string[] = []
  stepText: readonly string[] = []

  override draw(): void {
    const steps = Array.from({ length: this.numberOfSteps }, (_, at) => at)
    const { activeStep, stepIcons, stepText } = this
    render(
      html`<ol>${steps.map(
        at => html`<li class=${at < activeStep ? 'reached' : ''} aria-current=${at === activeStep - 1 ? 'step' : 'false'}>
          ${icon(stepIcons[at])}<span>${stepText[at]}</span>
        </li>`,
      )}</ol>`,
      this,
    )
  }
}
export const zv_mstepper = widget('zv_mstepper', Stepper)
