import { fieldsOf } from '#framework/Form'

interface MobileField {
  set(settings: { maxLength: number; value?: null }): unknown
}

/** What forms of other applications have in common. */
export const FormUtils = {
  focusFirstInvalidField: (form?: Element): void =>
    form &&
    fieldsOf(form)
      .find(({ message, flaw }) => message || flaw)
      ?.focus(),

  /** A mobile number has as many digits as its country takes. Another country begins it anew. */
  changeMobileFormat(field: MobileField, { countryCode }: { countryCode: string }, anew = false): void {
    field.set({ maxLength: countryCode === '+91' ? 10 : 12, ...(anew && { value: null }) })
  },

  /** The states of a country. */
  filterStates: <State extends { countryId: string }>(states: readonly State[], country: string): State[] =>
    states.filter(({ countryId }) => countryId.toLowerCase() === country.toLowerCase()),

  /** The member of a reference table that holds its rows for the page's language: both languages share one. */
  getComboRoot: () => 'data',
}
