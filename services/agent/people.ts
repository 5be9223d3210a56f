/*
 * Makes up people from fixed lists of names. The function draws a new person from the chance it is
 * given, while the team is put together by position and stays the same.
 */
import type { Chance } from './chance'

/** The customers and colleagues that the services tell of. */

const women = 'Kavita Priya Deepa Lata Sunita Meena Anjali Fatima Divya Simran Mary Nisha'.split(' ')
const men = 'Anil Suresh Rahul Vikram Manoj Arjun Rajesh Imran Karthik Harpreet Joseph Sanjay'.split(' ')
const families = 'Sharma Patel Iyer Reddy Das Khan Joshi Menon Gupta Singh Nair Yadav Pillai Mishra'.split(
  ' ',
)

/**
 * Each value depends on the order of the draws, so a new draw in between shifts the later ones of
 * a repeatable chance. The mobile number is padded to ten digits: 42 gives 9000000042.
 */
export function someone(chance: Chance) {
  const woman = chance.next() < 0.5
  const [firstName, lastName] = [chance.pick(woman ? women : men), chance.pick(families)]
  return {
    firstName,
    lastName,
    woman,
    mobile: `9${String(chance.between(0, 999_999_999)).padStart(9, '0')}`,
    email: `${firstName}.${lastName}@example.com`.toLowerCase(),
  }
}

/** The agents of a team. */
export const colleagues = families.slice(0, 12).map((family, at) => `${(at % 2 ? men : women)[at]} ${family}`)
