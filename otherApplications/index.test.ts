/*
 * Guards the index through which other applications load the widgets. One test compares its export
 * lines with the modules found on disk, the other creates the widgets it exports and checks what
 * they have in common.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { expect, test, vi } from 'vitest'
import type { Component } from '#framework/Component'
import { http } from '#framework/http'
import * as everything from './index'

/**
 * The path is relative to the working directory, so the tests must run from the project's root.
 */
const index = readFileSync('otherApplications/index.ts', 'utf8')

/** The modules of a folder, by their path in it. */
const modulesIn = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter(name => name.endsWith('.ts') && !/\.(test|IN_\w+)\.ts$/.test(name))
    .map(name => name.replace('.ts', ''))

test('what other applications use can be loaded by them', () => {
  // Modules that the index need not export. A new one of that kind has to be added here.
  const inner = ['index', 'portalFile', 'portalSession', 'start']
  const own = modulesIn('otherApplications').filter(name => !inner.includes(name))
  const widgets = modulesIn('src/widgets').filter(name =>
    /export (const|function) zv_/.test(readFileSync(`src/widgets/${name}.ts`, 'utf8')),
  )
  const lines = [...own.map(name => `'./${name}'`), ...widgets.map(name => `'#widgets/${name}'`)]
  // The line break in the search means that an export must end its line right after the path.
  expect(lines.filter(line => !index.includes(`export * from ${line}\n`))).toEqual([])
  const tables = ['LoginLocale', 'HeaderLocale', 'ostrelLocale', 'marketinglocale', 'agentdashboardlocale']
  expect(Object.keys(everything)).toEqual(expect.arrayContaining(tables))
})

test('every widget is found by its type, needs no settings, and takes those that all have', () => {
  // Widgets that load something when created get an empty reply.
  vi.spyOn(http, 'send').mockResolvedValue({ status: 0, text: '' })
  const widgets = everything as unknown as Record<string, (settings?: { itemId: string }) => Component>
  const types = [
    ...Object.keys(widgets).filter(name => /^(zv_|KUZ)/.test(name)),
    ...'feedback feedbackTipMenu leftmenutreelist loginheader marketinglanding1 marketingmenu'.split(' '),
    ...'moderngenericheader posters qevchoosepaymentgatewayview qnirecentquotes underwriting'.split(' '),
  ]
  // Without this, a filter that matched nothing would let the loop pass unnoticed.
  expect(types.length).toBeGreaterThan(120)
  for (const type of types) {
    const [plain, named] = [widgets[type](), widgets[type]({ itemId: 'named' })]
    document.body.append(plain, named)
    // The type is part of the comparison so that a failure names its widget.
    expect([type, plain.matches(`.${type}`), named.id]).toEqual([type, true, 'named'])
  }
})
