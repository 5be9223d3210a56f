/*
 * Shows plans as a list in which one or several can be chosen, with a radio button or a checkbox
 * in each row. A change runs through `#choose`, which updates `chosen`, draws again and then calls
 * `onChoice`, so the listener already finds the new choice.
 */
import { live } from 'lit-html/directives/live.js'
import { locale } from '#core/texts/locale'
import { word } from '#core/texts/serviceWords'
import { type Content, html } from '#framework/markup'
import { announce } from '#framework/toast'
import { widget } from '#framework/widget'
import { Dataview } from '#widgets/content/lists'
import { qnicommonLocale } from '../qnicommonLocale'
import type { Product } from '../serviceTypes'

const { PLAN, SELECT_PRODUCT } = locale.getConfigs(qnicommonLocale)
const words = locale.getConfigs({
  IN_En: { NO_IMAGE: 'No Image', NO_MORE: '3 plans are chosen already' },
  IN_Hi: { NO_IMAGE: 'चित्र नहीं है', NO_MORE: '3 योजनाएं पहले से चुनी हुई हैं' },
})

/** Plans to choose from. One that a filter hides stays chosen. */
export class ProductsDataView extends Dataview<Product> {
  /** How many can be chosen. Another one takes the place of the first only where it is one. */
  most = 1
  /**
   * Plans are compared as objects, not by `productCode`: a copy of a listed plan would show as not
   * chosen.
   */
  chosen: readonly Product[] = []
  /** The agent has chosen otherwise. */
  onChoice?: () => void

  /**
   * `live` compares with the input's present state. After a refused tick `chosen` is unchanged,
   * and without `live` the box would stay ticked.
   */
  override template = (plan: Product): Content => {
    const { productCode, productName, planType } = plan
    return html`<label class="productsdataitem">
      <img src="modern/resources/ZOZCommon/images/newproducts/${productCode}.png" width="42" height="42" loading="lazy" alt=${words.NO_IMAGE} aria-hidden="true" />
      <span class="name">
        <span title=${productName}><b>${productName}</b> <small>(${PLAN}-${productCode})</small></span>
        <span title=${word(planType)}>(${word(planType)})</span>
      </span>
      <input
        type=${this.most === 1 ? 'radio' : 'checkbox'}
        name="plan"
        .checked=${live(this.chosen.includes(plan))}
        @change=${(event: Event) => this.#choose(plan, (event.target as HTMLInputElement).checked)}
      />
    </label>`
  }

  override draw(): void {
    this.role = this.most === 1 ? 'radiogroup' : 'group'
    this.ariaLabel = SELECT_PRODUCT
    // A single choice never counts as full, since another plan can still replace it.
    this.classList.toggle('full', this.most > 1 && this.chosen.length === this.most)
    super.draw()
  }

  #choose(plan: Product, isChosen: boolean) {
    // With `most` at 3 and A, B and C chosen, ticking D leaves three others, and 3 < 3 fails.
    // Unticking B leaves A and C.
    const others = this.most === 1 ? [] : this.chosen.filter(each => each !== plan)
    // One too many isn't taken.
    if (!isChosen) this.chosen = others
    else if (others.length < this.most) this.chosen = [...others, plan]
    else announce(words.NO_MORE)
    this.draw()
    this.onChoice?.()
  }
}

export const productdataview = widget('productdataview', ProductsDataView)
