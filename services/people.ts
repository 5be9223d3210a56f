import type { Chance } from './chance'

/** The customers and colleagues that the services tell of. */

/** Men and women take turns. */
const names =
  'Anil Kavita Suresh Priya Rahul Deepa Vikram Lata Manoj Sunita Arjun Meena Rajesh Anjali Imran Fatima Karthik Divya Harpreet Simran Joseph Mary Sanjay Nisha'.split(
    ' ',
  )
const families =
  'Sharma Patel Iyer Reddy Das Khan Joshi Menon Gupta Singh Nair Kulkarni Banerjee Yadav Pillai Mishra'.split(
    ' ',
  )

export function someone(chance: Chance) {
  const at = chance.between(0, names.length - 1)
  const [firstName, lastName] = [names[at], chance.pick(families)]
  return {
    firstName,
    lastName,
    woman: at % 2 === 1,
    mobile: `9${String(chance.between(0, 999_999_999)).padStart(9, '0')}`,
    email: `${firstName}.${lastName}@example.com`.toLowerCase(),
  }
}

/** The agents of a team. */
export const colleagues = names.map((name, at) => `${name} ${families[(at * 7) % families.length]}`)
