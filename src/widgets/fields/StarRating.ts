/*
 * Draws the stars as five radio inputs in a fieldset, and hands the value of the chosen one to
 * `take`.
 */
import star from '@material-design-icons/svg/filled/star.svg?raw'
import { live } from 'lit-html/directives/live.js'
import { Field } from '#framework/Field'
import { type Content, html, icon } from '#framework/markup'
import { widget } from '#framework/widget'
import './StarRating.css'

/** One to five stars. */
export class StarRating extends Field<number> {
  /**
   * Starts at the lowest star, so there is no unrated state.
   */
  value = 1

  /**
   * The legend below has the caption already; a label would repeat it.
   */
  protected override labelled(): Content {
    return undefined
  }

  protected override input(): Content {
    // `live` compares with the input's present state, which a click changes without a new drawing.
    return html`<fieldset class="rating">
      <legend>${this.caption()}</legend>
      ${[1, 2, 3, 4, 5].map(
        value => html`<label class="full"><input
          type="radio"
          name=${this.name}
          aria-label=${value}
          .checked=${live(value === this.value)}
          @change=${() => this.take(value)}
        />${icon(star)}</label>`,
      )}
    </fieldset>`
  }
}

export const starrating = widget('starrating', StarRating)
