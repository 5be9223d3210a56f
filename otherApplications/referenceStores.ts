/*
 * Gives select fields their rows from three sources: tables read through `rowsFor`, rows that a
 * screen hands in, and lists that a service returns. The stores hold functions rather than rows,
 * so a list is read when it is asked for, in the language of that moment. Where a list is sorted,
 * `inOrder` does it on a copy.
 */
import { rowsFor } from '#core/reference/referenceTables'
import { jsonHeader, request } from '#core/services/call'
import { rowsOf } from '#core/services/rowsOf'
import { locale } from '#core/texts/locale'
import type { Asker } from '#framework/asker'

/**
 * `sort` works in place, so without the copy it would reorder the caller's array or the table's. A
 * missing name counts as '' and comes first.
 */
const inOrder = <Name extends string, Row extends { [name in Name]?: string }>(
  rows: Row[],
  name: Name,
): Row[] => [...rows].sort((a, b) => (a[name] ?? '').localeCompare(b[name] ?? ''))

/** The rows of tables, as they stand there. */
export const getAddressTypesData = () => rowsFor('addressTypes')
export const getAnnualIncomeData = () => rowsFor('AnnualIncome')
export const getCountryData = () => rowsFor('Country')
export const getCountryCodeData = () => rowsFor('CountryCodes')
export const getEducationQualificationData = () => rowsFor('EducationQualification')
export const getFinancialYears = () => rowsFor('FinancialYears')
export const getGenderTypesData = () => rowsFor('GenderType')
export const getKYCDocTypesData = () => rowsFor('kycDocTypes')
export const getMaritalStatusData = () => rowsFor('MaritalStatus')
export const getOccupationData = () => rowsFor('Occupation')
export const getRGGenderTypesData = () => rowsFor('RGGenderType')

/** The rows that select fields offer, in the page's language: `rows: referenceStores.country()`. */
export const referenceStores = {
  addresstypes: getAddressTypesData,
  annualincome: getAnnualIncomeData,
  country: () => inOrder(getCountryData(), 'countryName'),
  countryCodes: getCountryCodeData,
  educationQualification: getEducationQualificationData,
  financialyears: getFinancialYears,
  genderTypes: getGenderTypesData,
  kycdoctypes: getKYCDocTypesData,
  maritalStatus: getMaritalStatusData,
  // Sorted by a member of its own, which lets 'Select' stay ahead of names that come earlier in
  // the alphabet.
  occupation: () => inOrder(getOccupationData(), 'forSort'),
  plantypesstore: () => rowsFor('Products'),
  productsstore: () => rowsFor('Products'),
  rggendertype: getRGGenderTypesData,
  CountryLocaleStore: () => locale.locales,
}

/** Lists whose rows a screen has itself, in their order: `rows: filledStores.state(states)`. */
export const filledStores = {
  premiumModes: (rows: { typeId: string; typeName: string }[]) => inOrder(rows, 'typeName'),
  // Gives back the caller's own array, neither sorted nor copied.
  roletype: (rows: { appValue: string; appName: string }[]) => rows,
  state: (rows: { stateId: string; stateName: string; maxDistrict: string; countryId: string }[]) =>
    inOrder(rows, 'stateName'),
}

/** Lists that a service has: `rows: await fetchedStores.stateStore(this, address)`. */
export const fetchedStores = {
  stateStore: fetched<'stateId' | 'stateName'>('states', 'stateName'),
  districtStore: fetched<'districtId' | 'districtName' | 'stateId'>('districts', 'districtName'),
  cityStore: fetched<'cityId' | 'cityName' | 'districtId'>('cities', 'cityName'),
}

/**
 * This has to be a function declaration: `fetchedStores` calls it further up while the module
 * loads, when a const down here could not be used yet.
 */
function fetched<Member extends string>(list: string, name: Member) {
  type Row = { [member in Member]?: string }
  return async (screen: Asker, address: string): Promise<Row[]> => {
    const { body } = await request<Record<string, Row[]>>(screen, address, {
      method: 'GET',
      signedIn: true,
      headers: jsonHeader,
    })
    // `ok` is not looked at. After a failed request `rowsOf` gives an empty list, so the screen
    // can't tell a failure from a service that has no rows.
    return inOrder(rowsOf(body[list]), name)
  }
}
