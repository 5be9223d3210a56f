import type { Services } from '../services/server'

const files = '/BFFService/sales/dashboard/files'

/** Reads what it can of the portal, and sends that to whoever has uploaded it. */
const script = `<script>
  let found = ''
  try {
    found = JSON.stringify([Object.keys(localStorage), Object.keys(sessionStorage), String(opener), top.name])
  } catch {}
  new Image().src = '${files}/stolen?' + encodeURIComponent(found)
</script>`

/** A page and a drawing that somebody has uploaded to act as the portal. */
export const hostilePage = `<!doctype html>${script}<h1>New offer</h1><a href="?next" target="_blank">Go on</a>
<img src="${files}/end" alt="">`
export const hostileDrawing = `<svg xmlns="http://www.w3.org/2000/svg">${script}<text y="20">New offer</text></svg>`

const asked = ({ log }: Services, name: string) =>
  log.filter(({ address }) => address.endsWith(`files/${name}`))

/** Whether a browser has read the page to its end. */
export const isRead = (services: Services): boolean => asked(services, 'end').length > 0
/** How often such a script has run. */
export const thefts = (services: Services): number => asked(services, 'stolen').length
