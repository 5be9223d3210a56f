import { rowsFor } from '#core/reference/referenceTables'
import { locale } from '#core/texts/locale'

const inOrder = <Name extends string, Row extends { [name in Name]?: string }>(
  rows: Row[],
  name: Name,
): Row[] => [...rows].sort((a, b) => (a[name] ?? '').localeCompare(b[name] ?? ''))

/** The rows that select fields offer, in the page's language: `rows: referenceStores.country()`. */
export const referenceStores = {
  addresstypes: () => rowsFor('addressTypes'),
  annualincome: () => rowsFor('AnnualIncome'),
  country: () => inOrder(rowsFor('Country'), 'countryName'),
  countryCodes: () => rowsFor('CountryCodes'),
  educationQualification: () => rowsFor('EducationQualification'),
  financialyears: () => rowsFor('FinancialYears'),
  genderTypes: () => rowsFor('GenderType'),
  kycdoctypes: () => rowsFor('kycDocTypes'),
  maritalStatus: () => rowsFor('MaritalStatus'),
  occupation: () => inOrder(rowsFor('Occupation'), 'forSort'),
  rggendertype: () => rowsFor('RGGenderType'),
  CountryLocaleStore: () => locale.locales,
}
