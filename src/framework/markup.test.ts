/*
 * Puts small marked-up texts into a box and reads its innerHTML back.
 */
import { expect, test } from 'vitest'
import { markup } from './markup'

test('of the markup in a text, only what is harmless stays', () => {
  const box = document.createElement('div')
  const shown = (text: string) => {
    box.replaceChildren(markup(text))
    return box.innerHTML
  }
  expect(shown('One</br><b class="x" onclick="go()" style="color: red">two</b>')).toBe('One<br><b>two</b>')
  expect(shown('<a href="https://qev.example" target="x">A</a> <a href="javascript:go()">B</a>')).toBe(
    '<a href="https://qev.example">A</a> <a>B</a>',
  )
  // What isn't allowed gives way to its child nodes; an img has none, so only the C is left.
  expect(shown('<img src="x" onerror="go()">C')).toBe('C')
})
