import { BrowserStorage } from '#platform/BrowserStorage'

/** Where records lie. Screens use `kept`, which knows whose each record is. */
export const shelves = {
  tab: new BrowserStorage(() => sessionStorage),
  device: new BrowserStorage(() => localStorage),
}
const { tab } = shelves

export const isAgent = (): boolean => tab.get('userRole').toLowerCase() === 'agent'

/** The user id as the services know it: agents type their code as they like. */
export function userCode(): string {
  const userId = tab.get('userId')
  return isAgent() ? userId.trim().toUpperCase() : userId
}

/** A number that stands for a visitor, a session or a piece of work. */
export function numberOf(name: 'visitor' | 'visit' | 'pieceOfWork'): string {
  if (!tab.get(name)) tab.set(name, Math.random().toString(36).slice(2))
  return tab.get(name)
}

/** What nobody has touched for some days goes by itself. */
export const isOld = (touched = ''): boolean => !!touched && Date.now() - Number(touched) > 7 * 86_400_000

/** Who uses the page. Visitors, and customers who come by a social service, have no user id. */
export const whoIsHere = (): string =>
  tab.get('securityInfo') ? userCode() || numberOf('visit') : numberOf('visitor')
