import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { locale } from '#core/texts/locale'
import { fieldsOf } from '#framework/Form'
import { constants } from '../texts/tables'

interface MobileField {
  set(settings: { maxLength: number; value?: null }): unknown
}

interface AddressField {
  required: boolean
  value: unknown
  set(settings: { required: boolean; label?: string }): unknown
}

const { Global, CommonForApps } = locale.getConfigs(constants)

/** The countries whose states are offered to users of other languages than the insurer's own. */
const countries: Record<string, string> = {
  US_En: 'USA',
  CA_En: 'Canada',
  CA_Fr: 'Canada',
  GB_En: 'UK',
  IE_En: 'Ireland',
}

/** Makes a required field wrong by itself for as long as it is empty, whatever its form checks. */
const sayMissing = (field: AddressField, message: string) =>
  Object.defineProperty(field, 'flaw', {
    configurable: true,
    get: () => (field.required && !field.value ? message : ''),
  })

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

  /** The states of the country that the user's language stands for; all, where it stands for none. */
  filterStatesBasedOnLocale<State extends { countryId: string }>(states: readonly State[]): State[] {
    const country = countries[UserInfoFactory.getUserLocale()]
    return country ? FormUtils.filterStates(states, country) : [...states]
  },

  /**
   * Names the fields of an address as its country does, and says so when one is missing, as far as there are texts for
   * that.
   */
  changeStateAndZipFieldLabels(
    { value: country }: { value?: string | null },
    state: AddressField,
    zip: AddressField,
  ): void {
    const name = (country || Global.CountryName).toUpperCase()
    const texts: Record<string, string> = CommonForApps
    const change = (field: AddressField, key: string, required: boolean) => {
      field.set({ required, ...(texts[key] && { label: texts[key] }) })
      sayMissing(field, texts[`${key}_ERROR`] ?? '')
    }
    change(state, `ID_COMMON_STATE_LABEL_${name}`, name !== 'UK')
    change(zip, `ID_COMMON_ZIP_LABEL_${name}`, true)
  },

  clearDatepicker: (field: { set(settings: { value: '' }): unknown }): void => void field.set({ value: '' }),

  /** The member of a reference table that holds its rows for the page's language: both languages share one. */
  getComboRoot: () => 'data',
}
