import { rowsFor } from '#core/reference/referenceTables'
import { jsonHeader, request } from '#core/services/call'
import { rowsOf } from '#core/services/rowsOf'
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
  plantypesstore: () => rowsFor('Products'),
  productsstore: () => rowsFor('Products'),
  rggendertype: () => rowsFor('RGGenderType'),
  CountryLocaleStore: () => locale.locales,
}

/** Lists whose rows a screen has itself, in their order: `rows: filledStores.state(states)`. */
export const filledStores = {
  premiumModes: (rows: { typeId: string; typeName: string }[]) => inOrder(rows, 'typeName'),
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

function fetched<Member extends string>(list: string, name: Member) {
  type Row = { [member in Member]?: string }
  return async (screen: { signal: AbortSignal }, address: string): Promise<Row[]> => {
    const { body } = await request<Record<string, Row[]>>(screen, address, {
      method: 'GET',
      signedIn: true,
      headers: jsonHeader,
    })
    return inOrder(rowsOf(body[list]), name)
  }
}
