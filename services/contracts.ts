/*
 * Merges the contract tables of the single services into one record keyed by address, and picks
 * the row for a call from it. Where two tables hold the same key, the one spread later wins. A
 * lookup goes through nameOf first, which turns the address of a call into a key of the record.
 */
import { agentContracts } from './agent/agentContracts'
import { headerContracts } from './agent/headerContracts'
import { contentContracts } from './content/contentContracts'
import { type Contract, nameOf } from './contract'
import { locatorContracts } from './locators'
import { branchManagerContracts } from './login/branchManagerContracts'
import { recoveryContracts } from './login/recoveryContracts'
import { registrationContracts } from './login/registrationContracts'
import { signInContracts } from './login/signInContracts'
import { paymentContracts } from './payment'
import { familyContracts } from './quotes/familyContracts'
import { illustrationContracts } from './quotes/illustrationContracts'
import { priceContracts } from './quotes/priceContracts'
import { savedQuoteContracts } from './quotes/savedQuoteContracts'

/** Every call that the portal makes, by its address. The rows stand beside the services that answer them. */
const contracts: Record<string, Contract | Contract[]> = {
  ...signInContracts,
  ...agentContracts,
  ...headerContracts,
  ...familyContracts,
  ...priceContracts,
  ...savedQuoteContracts,
  ...illustrationContracts,
  ...registrationContracts,
  ...recoveryContracts,
  ...branchManagerContracts,
  ...contentContracts,
  ...locatorContracts,
  ...paymentContracts,
}

/** The row of a call. One address may take several methods. */
export function contractOf(address: string, method = 'POST'): Contract | undefined {
  // An entry is one contract or a list of them; wrapping and flattening make an array of both, and
  // an empty one where there is no entry.
  const rows = [contracts[nameOf(address, contracts) ?? ''] ?? []].flat()
  // A row without a method counts as POST. When no row has the wanted method, the first one is
  // returned all the same, so a result doesn't prove that the method fits.
  return rows.find(row => (row.method ?? 'POST') === method) ?? rows[0]
}
