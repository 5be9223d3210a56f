import { fieldsOf } from '#framework/Form'

export const FormUtils = {
  focusFirstInvalidField: (form?: Element): void =>
    form &&
    fieldsOf(form)
      .find(({ message, flaw }) => message || flaw)
      ?.focus(),

  /** The member of a reference table that holds its rows for the page's language: both languages share one. */
  getComboRoot: () => 'data',
}
