import { expect, test } from 'vitest'
import { ownPage } from './ownPage'
import { startPortal, windowBehind } from './portal'

const portal = startPortal()
const servePage = ownPage('cleanMarkup.page.ts')

const harm = 'window.harmed = true'

test('of a delivered text only what can do no harm is shown', async () => {
  const page = await portal.visit({ before: servePage })
  await page.goto(`${portal.services.address}Varnel/own.html`)
  await page.waitForFunction(() => window.deliver)
  const cleaned = (text: unknown) => page.evaluate(text => window.deliver(text), text)

  const kept =
    '<h2>Bonus</h2><p style="text-align: center">Up to <b>₹48</b> &amp; more</p>' +
    '<table><tbody><tr><td colspan="2">12</td></tr></tbody></table><ul><li>one</li></ul>' +
    '<img src="https://qev.example/a.png" alt="A"><a href="https://qev.example/">web</a>' +
    '<a href="mailto:help@qev.example">mail</a><a href="tel:1800">phone</a><a href="/Pelvo/">portal</a>'
  expect(await cleaned(kept)).toBe(kept)

  const cases: [delivered: unknown, shown: string][] = [
    [undefined, ''],
    [`<script>${harm}</script>text`, 'text'],
    [`<img src="x:" onerror="${harm}">`, '<img>'],
    [`<a href="javascript:${harm}">go</a>`, '<a>go</a>'],
    // Only a click leads there, which shows it without rights.
    ['<a href="/uploads/a.pdf">file</a>', '<a href="#">file</a>'],
    ['<a href="/Varnel/..%2fuploads%2fa.html">file</a>', '<a href="#">file</a>'],
    [`<iframe srcdoc="<script>parent.${harm}</script>"></iframe>`, ''],
    [`<svg><animate onbegin="${harm}"></svg>`, ''],
    ['<form action="https://elsewhere.example/">Password <input name="password"></form>', 'Password '],
    ['<!doctype html><html><head><title>Plan</title></head><body><p>Page</p></body></html>', '<p>Page</p>'],
  ]
  for (const [delivered, shown] of cases) expect(await cleaned(delivered), String(delivered)).toBe(shown)
  expect(await page.evaluate(() => window.harmed)).toBeUndefined()
  // The page's policy would have held back the handlers as well, and says so.
  expect(portal.errors.splice(0).filter(error => !error.includes('The action has been blocked'))).toEqual([])
})

test.each([
  '<style>:scope { position: fixed; inset: 0 }</style><p>delivered</p>',
  '<div style="position: fixed; inset: 0; height: 100vh; width: 100vw">delivered</div>',
])('nothing that is delivered can be laid over the portal: %s', async text => {
  const page = await portal.visit({ before: servePage })
  await page.goto(`${portal.services.address}Varnel/own.html`)
  await page.waitForFunction(() => window.deliver)
  await page.evaluate(text => window.deliver(text), text)
  const onTop = await page.evaluate(() => {
    const { left, top } = document.querySelector('p')?.getBoundingClientRect() ?? { left: 0, top: 0 }
    return document.elementFromPoint(left + 1, top + 1)?.textContent
  })
  expect(onTop).toBe('own')
})

test('the styles of a delivered page reach that page alone, and its links leave the portal where it is', async () => {
  const page = await portal.visit({ before: servePage })
  await page.goto(`${portal.services.address}Varnel/own.html`)
  await page.waitForFunction(() => window.deliver)
  await page.evaluate(() =>
    window.deliver(`<html><head><style>p { color: rgb(1, 2, 3) } } p { color: rgb(4, 5, 6) }</style></head>
      <body><p>delivered</p><a href="#end">down</a><a href="../VLCore/data/Logout.json">file</a><i id="end"></i>`),
  )
  const colour = (text: string) =>
    page.getByText(text, { exact: true }).evaluate(element => getComputedStyle(element).color)
  expect(await colour('delivered')).toBe('rgb(1, 2, 3)')
  expect(await colour('own')).toBe('rgb(0, 0, 0)')

  const address = page.url()
  await page.getByText('down').click()
  const opened = await windowBehind(page.getByText('file'))
  await expect.poll(() => opened.frames().at(-1)?.url()).toContain('VLCore/data/Logout.json')
  expect(page.url()).toBe(address)
})

test('what counts for a whole page is not taken from a delivered one: kinds of rules, and names', async () => {
  const page = await portal.visit({ before: servePage })
  await page.goto(`${portal.services.address}Varnel/own.html`)
  await page.waitForFunction(() => window.deliver)
  await page.evaluate(() => {
    const everywhere = `@keyframes turn { to { rotate: 90deg } }
      @property --width { syntax: "*"; inherits: false; initial-value: 9px }`
    window.deliver(`<style>${everywhere} @media all { ${everywhere} #end { color: rgb(7, 8, 9) } }</style>
      <a href="#end">down</a><p style="height: 2000px" id="phoneBridge">long</p><b id="end">named</b>`)
  })
  const reached = await page.evaluate(() => {
    document.body.style.animation = 'turn 1s'
    const width = getComputedStyle(document.body).getPropertyValue('--width')
    return [document.body.getAnimations().length, width, window.phoneBridge]
  })
  expect(reached).toEqual([0, '', undefined])

  const named = page.getByText('named')
  expect(await named.evaluate(element => getComputedStyle(element).color)).toBe('rgb(7, 8, 9)')
  await page.getByText('down').click()
  await expect.poll(() => named.evaluate(element => element.getBoundingClientRect().top)).toBeLessThan(800)
})
