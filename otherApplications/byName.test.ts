/*
 * Collects widget types from the source text of two folders and checks that each can be made from
 * its name alone, so a widget without an entry in the table of `byName.ts` fails here.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { expect, test, vi } from 'vitest'
import { http } from '#framework/http'
import { widgetNamed } from './byName'

const modules = ['src/widgets', 'otherApplications'].flatMap(folder =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter(name => /^(?!.*\.test).*\.ts$/.test(name))
    .map(name => `${folder}/${name}`),
)
/**
 * Finds only exports that begin with `zv_` or `KUZ`; the test names some of the other types by
 * hand.
 */
const types = modules.flatMap(name =>
  [...readFileSync(name, 'utf8').matchAll(/export (?:const|function) ((?:zv_|KUZ)\w+)/g)].map(
    ([, type]) => type,
  ),
)

test('every widget can be made by the name of its type, and needs no settings', async () => {
  vi.spyOn(http, 'send').mockResolvedValue({ status: 0, text: '' })
  expect(types.length).toBeGreaterThan(110)
  for (const type of types) {
    const make = await widgetNamed(type)
    const made = make?.()
    if (made) document.body.append(made)
    // The type stands in the pair so that a failure tells which widget it was.
    expect([type, made?.matches(`.${type}`)]).toEqual([type, true])
  }
  for (const type of [
    'underwriting',
    'marketingmenu',
    'marketinglanding1',
    'posters',
    'qnirecentquotes',
    'loginheader',
    'csgenericmodernheader',
  ])
    expect((await widgetNamed(type))?.().matches(`.${type}`)).toBe(true)
  // Plain objects inherit a member of this name, so a careless lookup by key would find something.
  expect(await widgetNamed('constructor')).toBeUndefined()
  expect(await widgetNamed('KUZnothing')).toBeUndefined()
  // It loads every widget there is, which takes its time on a busy machine.
}, 30_000)
