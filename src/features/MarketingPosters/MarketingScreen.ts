import { goBack } from '#core/pages/goBack'
import { kept } from '#core/session/kept'
import { router } from '#framework/router'
import { Container, zv_container } from '#widgets/layout/containers'
import { moderngenericheader } from '#widgets/layout/moderngenericheader'
import './MarketingScreen.css'

/** The frame of the marketing screens: a title with the way back, and below it what the screen shows. */
export class MarketingScreen extends Container {
  qnititlebar = moderngenericheader()
  centerRegion = zv_container({ cls: 'page' })
  override items = [this.qnititlebar, this.centerRegion]

  constructor(title: string, ...content: Node[]) {
    super()
    this.classList.add('marketingscreen')
    this.qnititlebar.set({ title })
    this.centerRegion.add(...content)
  }

  /** Whether the agents of the other sales channel go back from here to the start page that they have. */
  hasVuzaStart = false

  onTapBack(): void {
    const isVuzaAgent = kept.get('userType') === 'VuzaAgent'
    if (this.hasVuzaStart && isVuzaAgent) router.redirectTo('ZiviveAgentLanding')
    else goBack()
  }
}
