import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { runInNewContext } from 'node:vm'

/** What the portal is built for. */
export const environment = process.env.ENVIRONMENT ?? 'development'

/** Where the build goes. What is to be deployed stays in `dist`, whoever goes on working meanwhile. */
export const built = join(import.meta.dirname, '..', environment === 'development' ? '.cache/portal' : 'dist')

const read = (name: string) => readFileSync(join(import.meta.dirname, `${name}.js`), 'utf8')

/** The environments that have a file of their own here. */
export const environments = (): string[] =>
  readdirSync(import.meta.dirname)
    .filter(name => name.endsWith('.js') && !/^(defaults|common|derived)\b/.test(name))
    .map(name => name.slice(0, -3))

/**
 * The text of the configuration script `configurls`: what an environment might leave out, what all environments share,
 * then what its own file says, which has the last word, and what follows from all that.
 */
export const scriptWith = (own: string): string =>
  [read('defaults'), read('common'), own, read('derived')].join('\n')

export const configurls = (environment: string): string => scriptWith(read(environment))

/** The values of that script, as a page opened from a file finds them: every address in full. */
export const settings = (environment: string): Record<string, unknown> => valuesOf(configurls(environment))

/** What the application goes by where a configuration script says nothing. */
export const defaults = (): Record<string, unknown> => valuesOf(read('defaults'))

/** What code reads of the settings, and has to find there: a deployment may leave out only what has a default. */
export function needed(code: string): string[] {
  const optional = defaults()
  return Object.keys(settings('production')).filter(
    name => !(name in optional) && new RegExp(`\\b${name}\\b`).test(code),
  )
}

/** The settings that hold several values. */
export const lists = (): string[] =>
  Object.entries(defaults())
    .filter(([, value]) => Array.isArray(value))
    .map(([name]) => name)

function valuesOf(script: string): Record<string, unknown> {
  const context = { location: { protocol: 'file:', origin: 'null' } }
  runInNewContext(script, context)
  const { location, ...values } = context
  return values
}

/** The settings in the script that nobody has filled in yet: addresses that lead nowhere, and what is empty. */
export function unfilled(script: string): string[] {
  const optional = defaults()
  const [, ...texts] = script.replace(/^\/\/.*/gm, '').split(/^var /m)
  // The last one of a name counts.
  const byName = new Map(texts.map(text => [text.split(' ')[0], text]))
  return [...byName]
    .filter(
      ([name, text]) => text.includes('.example') || (text.startsWith(`${name} = ''`) && name in optional),
    )
    .map(([name]) => name)
}
