/*
 * Builds the three reference scripts and checks the tables that each leaves on a page. Before the
 * tests, each script is built once and run in a context of its own, and the resulting pages are
 * kept for all tests to read. Tests that need another configuration or a second run load a fresh
 * page from the kept text, so the shared pages stay unchanged. Expected sizes are fixed numbers,
 * so adding a row or a table means updating them.
 */
import { inspect } from 'node:util'
import { createContext, runInContext } from 'node:vm'
import { beforeAll, expect, test } from 'vitest'
import type { Copy } from './copy'
import { script } from './script'
import type * as tables from './tables'

type Page = typeof tables

/**
 * The order counts: expected values further down stand as live, shared, core.
 */
const copies: Copy[] = ['live', 'shared', 'core']
const texts = {} as Record<Copy, string>
const pages = {} as Record<Copy, Page>

/** What the script takes from the configuration. */
const configuration = `const UI_SERVER_IP_ADDRESS = 'https://own/', PORTAL_SUPPORT_MAIL = 'help@own'`

/**
 * Runs the configuration first, so that the script finds its constants, and returns the global
 * object of a new context. Top-level constants are visible to later scripts in that context but
 * are not properties of the page, so they don't add to its number of tables. The text of the copy
 * must be in texts already.
 */
function load(copy: Copy, before = configuration) {
  const page = createContext({})
  runInContext(before, page)
  runInContext(texts[copy], page)
  return page as Page
}

beforeAll(async () => {
  for (const copy of copies) {
    texts[copy] = await script(copy)
    pages[copy] = load(copy)
  }
})

/**
 * By default inspect shortens deep objects and arrays of more than 100 entries, which would hide
 * differences there.
 */
const content = (value: unknown) => inspect(value, { depth: null, maxArrayLength: null })

/** Rows, codes and entries, in all members together. */
function count(table: object): number {
  if (Array.isArray(table)) return table.length
  // Looks for size because instanceof Map fails for a map made in the page's context, which has a
  // Map of its own.
  if ('size' in table) return Number(table.size)
  // A table whose data and data_IN_En hold the same three rows counts as 6. A member that is a
  // number or null would throw at the "in" above.
  return Object.values(table).reduce((sum, part) => sum + (typeof part === 'string' ? 1 : count(part)), 0)
}

test('each script defines its tables with all their rows', () => {
  // The shared script has four entries fewer than the live one: one row of KycDocs and three of
  // UserRoles. Its missing plans don't show in the sum, because they are parts of texts within a
  // category.
  expect(copies.map(copy => [Object.keys(pages[copy]).length, count(pages[copy])])).toEqual([
    [118, 1612],
    [118, 1608],
    [111, 1532],
  ])
})

test('the scripts differ in a few tables only', () => {
  // Goes through the names of the live page. A table that the other page lacks reads as undefined
  // and is therefore listed too.
  const differing = (copy: Copy) =>
    Object.entries(pages.live)
      .filter(([name, table]) => content(table) !== content(pages[copy][name as keyof Page]))
      .map(([name]) => name)
  expect(differing('shared').sort()).toEqual(['KycDocs', 'Products', 'UserRoles'])
  expect(differing('core').sort()).toEqual([
    'Enum_Gender_Policy_Details',
    'Enum_Premier_Service_Tag',
    'FeedbackUserType',
    'ModernUserRoles',
    'Products',
    'UserRoles',
    'categoryList',
    'commentTypeMap',
    'feedbackDashboard',
    'kycDocTypes',
    'lMenuNode',
  ])
})

const plans = (page: Page, category: number) => page.Products.data[category].PlanName.split(',')

// The rows hold functions instead of values, because this list is evaluated before beforeAll has
// filled pages.
test.each<[string, (page: Page) => unknown, live: unknown, shared: unknown, core: unknown]>([
  ['modern roles', page => page.ModernUserRoles.data.length, 2, 2, 3],
  ['classic roles', page => page.UserRoles.data.length, 13, 10, 9],
  ['category of a role', page => page.UserRoles.data[8].roleCategory, 'Admin,userCreation', 'Admin', 'Admin'],
  ['identity documents', page => page.KycDocs.data[0].name, 'Aadhaar', 'PAN', 'Aadhaar'],
  ['document types', page => page.kycDocTypes.data[1].name, 'PAN', 'PAN', 'Aadhaar'],
  ['endowment plans', page => plans(page, 0).includes('QEVs_Ketrobe'), true, false, false],
  ['pension plans', page => plans(page, 3).includes('QEVs_Corbelin_Plan'), true, false, false],
  ['a page name', page => plans(page, 0).includes('QEVs_Tesaldo'), false, false, true],
])('the scripts differ in %s', (_, read, ...expected) => {
  expect(copies.map(copy => read(pages[copy]))).toEqual(expected)
})

test.each<[string, (page: Page) => unknown, unknown]>([
  [
    'a cell that fills several fields',
    page => page.NotifierType.data[0],
    { value: 'Owner', name: 'Owner', forSort: 'Owner' },
  ],
  ['an own sorting text', page => page.ReasonForUnemployment.data[3].forSort, 'Z_Other'],
  ['a row without a sorting text', page => page.Occupation.data[0], { key: '', value: 'Select' }],
  ['a blank at the end', page => page.EFTAccountTypes.data[0].typeName, 'Checking '],
  ['a no-break space at the end', page => page.Nach_mandate_types[2], 'ps-new\u00a0'],
  [
    'India, the 41st code',
    page => page.CountryCodes.data[40],
    { countryCode: '+91', countryName: '(+91)', countryAlias: 'India' },
  ],
  ['an odd question id', page => page.PVQData.data[12].pvqId, 'PQ013'],
  ['English rows of their own', page => page.Country.data_IN_En.length, 1],
  ['an English key of its own', page => page.CauseOfLoss.data_IN_En[0], { key: 'Maladie', value: 'Illness' }],
  [
    'Hindi names for English values',
    page => page.EnrollPoliciesRelationDescriptionType.data_IN_Hi[0],
    { name: 'स्वयं', value: 'Self' },
  ],
  ['no default rows', page => 'data' in page.State, false],
  ['no English rows', page => 'data_IN_En' in page.OccupationClass, false],
  ['one "Other" among the labels', page => Object.keys(page.dataViewLocale.IN_En).length, 38],
  ['a complaint without an id', page => page.ComplaintDescription.data[70].complaintDescriptionId, ''],
  [
    'as many pages as plan numbers',
    page =>
      page.Products.data.every(row => row.PlanNumber.split(',').length === row.PlanName.split(',').length),
    true,
  ],
  [
    'markup of a lapsed policy',
    page => page.Enum_policyStatus[42],
    '<span class="requiredstarcss">*</span>Lapse',
  ],
])('every script has %s', (_, read, expected) => {
  // Rows come from another context with its own Object, so toStrictEqual, which also compares
  // types, would not fit here.
  for (const copy of copies) expect(read(pages[copy])).toEqual(expected)
})

test('comment types are looked up by role, a customer’s by number too', () => {
  const { commentTypeMap } = pages.live
  expect(commentTypeMap.get('Customer[1]')).toBe('Update Status')
  expect(commentTypeMap.get('Customer')).toBeUndefined()
})

test('the answers about complaints name the addresses of the deployment', () => {
  const [answer] = pages.live.RegisterComplaintFAQ.data.slice(7)
  // The configured address ends in a slash, and the answer must have it without one.
  expect(answer.faqAnswer).toContain('https://own with another browser')
  expect(answer.faqAnswer).toContain('write to help@own')
})

test('a page without the configuration has all tables, too', () => {
  // A new context has no browser globals, so location is supplied here; its origin then takes the
  // place of the configured address.
  const page = load('shared', `const location = { origin: 'https://other' }`)
  expect(count(page)).toBe(count(pages.shared))
  expect(page.RegisterComplaintFAQ.data[7].faqAnswer).toContain('https://other with another browser')
})

test('running a script again changes nothing', () => {
  // A second run in the same context would throw if the script declared anything with a top-level
  // const or let. The configuration does so, and is therefore run only once, by load.
  for (const copy of copies) {
    const page = load(copy)
    runInContext(texts[copy], page)
    expect(content(page)).toBe(content(pages[copy]))
  }
})

test('the live script removes a foreign `values` of arrays, and only that', () => {
  // Evaluated inside the page, since each context has its own Array.prototype and [].values out
  // here would be the test's own.
  const values = (page: Page) => runInContext('typeof [].values', page)
  const foreign = `${configuration}; Array.prototype.values = () => []`
  // The foreign function has overwritten the built-in one, so once it is removed nothing is left.
  expect(values(load('live', foreign))).toBe('undefined')
  expect(values(load('shared', foreign))).toBe('function')
  expect(values(pages.live)).toBe('function')
})
