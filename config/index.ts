import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { runInNewContext } from 'node:vm'

/**
 * The text of the configuration script `configurls` for one environment: the values of its own file, then
 * those that all environments share.
 */
export const configurls = (environment: string): string =>
  [environment, 'common']
    .map(name => readFileSync(join(import.meta.dirname, `${name}.js`), 'utf8'))
    .join('\n')

/** The values of that script, as a page opened from a file finds them: every address in full. */
export function settings(environment: string): Record<string, unknown> {
  const context = { location: { protocol: 'file:', origin: 'null' } }
  runInNewContext(configurls(environment), context)
  return context
}
