import { readFileSync } from 'node:fs'
import { join } from 'node:path'

/**
 * The text of the configuration script `configurls` for one environment: the values of its own file, then
 * those that all environments share.
 */
export const configurls = (environment: string): string =>
  [environment, 'common']
    .map(name => readFileSync(join(import.meta.dirname, `${name}.js`), 'utf8'))
    .join('\n')
