import type { Endpoint } from './server'

/** In place of the suite's other applications, to which the portal sends its users, a page with their name. */
const names = {
  Landing: 'All applications',
  Morrant: 'Sales portal',
  Fennick: 'Small-office portal',
}

export const applicationEndpoints: Record<string, Endpoint> = Object.fromEntries(
  Object.entries(names).map(([path, name]) => [
    `${path}/`,
    () => `<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${name}</title><h1>${name}</h1><p>This is another application. <a href="../Varnel/">Back to the agents' portal</a></p>`,
  ]),
)
