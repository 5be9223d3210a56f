import { otherAccounts } from './login/branch'
import { startServices } from './server'

const { PORT = 8080, PORTAL } = process.env
const { address, state, portals } = await startServices(Number(PORT)).catch(error => {
  const slips: Record<string, string> = {
    EADDRINUSE: `Port ${PORT} is taken. This takes another one: PORT=${Number(PORT) + 1} npm start`,
    ERR_SOCKET_BAD_PORT: `PORT is a number up to 65535, and not "${PORT}".`,
  }
  // Only the two slips above get a plain message and exit code 1; any other error goes on as it
  // was thrown.
  if (!slips[error.code]) throw error
  console.error(slips[error.code])
  process.exit(1)
})
// The server reads this same array at each request, so an origin added after the start still
// counts.
if (PORTAL) portals.push(new URL(PORTAL).origin)
const print = (...columns: string[]) =>
  console.log(`  ${columns.map((text, at) => text.padEnd([18, 25, 0][at])).join('')}`)

console.log(`
The portal runs at ${address}Varnel/ on stand-in services, for development.
Everybody has the password Agent@123, and was born on 14/08/1974 unless something else is said.
`)
print('User code', 'Agent')
// An account without a role is an agent's.
for (const { userId, name, role } of state.accounts) if (!role) print(userId, name)

const [{ policyNumber, premium, dateOfBirth }] = state.policyHolders
console.log(`
Customers and staff have applications of their own, which share the sign-in:
`)
print('Application', 'User', 'Role')
print('/Pelvo/', 'CU2002', 'Customer, born on 21/07/1968')
for (const [application, role, userId] of otherAccounts) print(`/${application}`, userId, role)
console.log(`
A customer registers with policy ${policyNumber}, premium ${premium}, born on ${dateOfBirth}, female.
One-time passwords and links appear here instead of in an e-mail.`)
