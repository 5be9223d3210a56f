import { startServices } from './server'

const { address, state } = await startServices(Number(process.env.PORT ?? 8080), process.env.DIST)

console.log(`
The portal runs at ${address}Varnel/ on stand-in services, for development.

  User code   Password    Agent`)
for (const { userId, password, name } of state.accounts) console.log(`  ${userId}      ${password}   ${name}`)
const [{ policyNumber, premium, dateOfBirth }] = state.policyHolders
console.log(`
A customer registers at #Register with policy ${policyNumber}, premium ${premium}, born on ${dateOfBirth}, female.
Who has forgotten a password was born on 14/08/1974.
One-time passwords and links appear here instead of in an e-mail.`)
