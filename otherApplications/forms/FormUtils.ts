import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { locale } from '#core/texts/locale'
import { fieldsOf } from '#framework/Form'
import { constants } from '../texts/tables'

interface MobileField {
  set(settings: { maxLength: number; value?: null }): unknown
}

interface AddressField {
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

  /** Names the fields of an address as its country does, as far as there are names for them. */
  changeStateAndZipFieldLabels(
    { value: country }: { value?: string | null },
    state: AddressField,
    zip: AddressField,
  ): void {
    const name = (country || Global.CountryName).toUpperCase()
    const labels: Record<string, string> = CommonForApps
    const change = (field: AddressField, label: string | undefined, required: boolean) =>
      field.set({ required, ...(label && { label }) })
    change(state, labels[`ID_COMMON_STATE_LABEL_${name}`], name !== 'UK')
    change(zip, labels[`ID_COMMON_ZIP_LABEL_${name}`], true)
  },

  clearDatepicker: (field: { set(settings: { value: '' }): unknown }): void => void field.set({ value: '' }),

  /** The member of a reference table that holds its rows for the page's language: both languages share one. */
  getComboRoot: () => 'data',
}
