/*
 * Drives the one shared router through hashes and records in a single mock which actions ran, and
 * with which parts. Some tests call run directly; others change location.hash and then call follow
 * themselves, since nothing here calls start, which would listen for hashchange.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { ask } from './MessageBox'
import { router } from './router'

const ran = vi.fn()
const named = (path: string, more = {}) => ({
  path,
  action(...parts: string[]) {
    ran(path, ...parts)
    router.arrive()
  },
  ...more,
})

beforeEach(() => {
  // A second add under the same name is ignored, so the table of an earlier test would otherwise
  // stay in force.
  router.tables.clear()
  router.current = undefined
  router.shown = {}
  ran.mockClear()
  router.onUnmatchedRoute = hash => ran('unmatched', hash)
})

test('one action runs per hash: the first declared, and a name in full before one with parts', () => {
  router.add('first', [
    named('signout'),
    named('quote/:type/:id'),
    named('link/:data', { parts: { data: '.*?' } }),
  ])
  // This signout loses to the one in the earlier table, but quote/show/all has no parts and so
  // beats quote/:type/:id.
  router.add('second', [named('signout', { action: () => ran('twice') }), named('quote/show/all')])
  const cases = {
    signout: ['signout'],
    'quote/show/all': ['quote/show/all'],
    'quote/unit%2D1/7': ['quote/:type/:id', 'unit%2D1', '7'],
    'quote/a.b/7': ['unmatched', 'quote/a.b/7'],
    'link/AG1/x=': ['link/:data', 'AG1/x='],
    Signout: ['unmatched', 'Signout'],
  }
  for (const [hash, call] of Object.entries(cases)) {
    router.run(hash)
    expect(ran.mock.lastCall).toEqual(call)
  }
  expect(ran).toHaveBeenCalledTimes(Object.keys(cases).length)
})

test('an action that waits for its page is dropped when the user has gone elsewhere, or on with the page that is there', () => {
  let resume = () => {}
  const before = (goOn: () => void) => {
    resume = goOn
  }
  router.add('first', [named('slow', { before }), named('other')])
  router.run('slow')
  expect(ran).not.toHaveBeenCalled()
  resume()
  expect(ran).toHaveBeenLastCalledWith('slow')

  // Both turns abort the signal that slow waits under, so the late resume runs nothing and the
  // last call is still other.
  for (const turn of [() => router.run('other'), () => router.rename('other/tab')]) {
    router.run('slow')
    turn()
    resume()
    expect(ran).toHaveBeenLastCalledWith('other')
  }
})

test('a route that only leads on takes no place of its own, and the page before stays when it leads there', () => {
  const replace = vi.spyOn(location, 'replace')
  const leadTo = (path: string, to: string) => named(path, { action: () => router.redirectTo(to) })
  router.add('first', [named('home'), named('other'), leadTo('back', 'home'), leadTo('on', 'other')])
  router.run('home')
  // Home has run once already. Back leads to it, so current is home again and the second follow
  // returns early: still 1. Other is a new page and makes it 2.
  for (const [path, to, runs] of [
    ['back', 'home', 1],
    ['on', 'other', 2],
  ] as const) {
    location.hash = path
    router.follow()
    expect(replace).toHaveBeenLastCalledWith(`#${to}`)
    router.follow()
    expect([location.hash, router.current, ran.mock.calls.length]).toEqual([`#${to}`, to, runs])
  }
  expect(router.previous).toBe('home')
})

test('what a page asks goes with the page when the user leaves it, but not when the page itself leads on', () => {
  const boxes = () => document.querySelectorAll('.messagebox[open]').length
  ask({ title: '', text: '', buttons: { ok: 'OK' } })
  router.redirectTo('next')
  router.follow()
  expect(boxes()).toBe(1)
  ask({ title: '', text: '', buttons: { yes: 'Yes' }, cls: 'lasting' })
  // Set directly, the hash leaves isLeading false, so follow closes boxes; redirectTo had set it.
  location.hash = 'before'
  router.follow()
  expect(boxes()).toBe(1)
})
