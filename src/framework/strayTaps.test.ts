/*
 * Checks which clicks and key presses get past the listeners that dropStrayTaps puts on the
 * window. They are added once for all the tests, so the control tapped first is remembered from
 * one test to the next. Each run of taps therefore begins with a click whose count is 1, which
 * sets it anew.
 */
import { beforeEach, expect, test } from 'vitest'
import { dropStrayTaps } from './strayTaps'

dropStrayTaps()

const tap = (id: string, detail = 1) =>
  document
    .getElementById(id)
    ?.dispatchEvent(new MouseEvent('click', { detail, bubbles: true, composed: true }))

let pressed: string[]
beforeEach(() => {
  document.body.innerHTML = `
    <button id="submit"><i id="icon"></i></button><a id="tile"></a><dialog id="box"><button id="yes"></button></dialog>
    <label id="label" for="field"></label><input id="field" type="checkbox">`
  pressed = []
  // A click on the icon also bubbles through its button; comparing the target keeps it from being
  // noted twice.
  for (const element of document.body.querySelectorAll('[id]'))
    element.addEventListener('click', event => event.target === element && pressed.push(element.id))
})

test.each([
  ['what it has brought', 'submit', 'yes'],
  ['what it has uncovered', 'yes', 'tile'],
  ['the mask of what it has brought', 'submit', 'box'],
])('the second of two quick taps is not for %s', (_, before, after) => {
  tap(before)
  tap(after, 2)
  expect(pressed).toEqual([before])
})

test('two quick taps on one control are both meant, and so is a key, which taps without a count', () => {
  tap('icon')
  tap('submit', 2)
  tap('submit', 3)
  tap('yes', 0)
  expect(pressed).toEqual(['icon', 'submit', 'submit', 'yes'])
})

test('a held Enter presses once, and goes on in a text of several lines', () => {
  document.body.innerHTML = '<button></button><textarea></textarea>'
  const isHeeded = (part: string, repeat: boolean) =>
    document
      .querySelector(part)
      ?.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', repeat, bubbles: true, cancelable: true }))
  // dispatchEvent gives false once preventDefault was called on a cancelable event, so false here
  // means that the key was dropped.
  expect([isHeeded('button', false), isHeeded('button', true), isHeeded('textarea', true)]).toEqual([
    true,
    false,
    true,
  ])
})
