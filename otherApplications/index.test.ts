import { readdirSync, readFileSync } from 'node:fs'
import { expect, test } from 'vitest'

const index = readFileSync('otherApplications/index.ts', 'utf8')

/** The modules of a folder, by their path in it. */
const modulesIn = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter(name => name.endsWith('.ts') && !/\.(test|IN_\w+)\.ts$/.test(name))
    .map(name => name.replace('.ts', ''))

test('what other applications use can be loaded by them', () => {
  const inner = ['index', 'portalFile', 'start']
  const own = modulesIn('otherApplications').filter(name => !inner.includes(name))
  const widgets = modulesIn('src/widgets').filter(name =>
    /export (const|function) zv_/.test(readFileSync(`src/widgets/${name}.ts`, 'utf8')),
  )
  const lines = [...own.map(name => `'./${name}'`), ...widgets.map(name => `'#widgets/${name}'`)]
  expect(lines.filter(line => !index.includes(`export * from ${line}\n`))).toEqual([])
})
