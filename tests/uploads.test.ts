/*
 * Puts hostile pages, drawings and documents where the portal expects its uploads, opens them
 * through the portal's own buttons and links, and looks at the windows that come of it. An upload
 * has to be shown while the number that thefts reads from the services stays at zero. The tests
 * share one portal and its services: answers set in broken last from one test to the next, so the
 * later tests empty it before they begin. The last test turns to the windows themselves, which
 * must close when the agent signs out.
 */
import { expect, test } from 'vitest'
import { hostileDrawing, hostilePage, isRead, thefts } from './hostileUpload'
import { goTo, signIn, startPortal, windowBehind } from './portal'

const portal = startPortal()

test('what somebody has uploaded beside the portal is shown, but never runs as the portal', async () => {
  const { services } = portal
  const contentFile = `${services.address}BFFService/sales/dashboard/files/offer`
  services.broken.set('files/elsewhere', hostilePage)
  // The route handler below reads these three at each request, so a new assignment changes what
  // the next click on a button is given. The value 'moved' is no media type but chooses the
  // redirect, and an empty type leaves the Content-Type header out altogether.
  let [type, body, disposition] = ['text/html', hostilePage, 'inline']
  const page = await portal.visit({
    // The route belongs to the context and not to the page, so it also answers the windows that
    // the portal opens.
    before: context =>
      context.route(/files\/offer/, route =>
        type === 'moved'
          ? route.fulfill({ status: 302, headers: { Location: 'elsewhere' } })
          : route.fulfill({
              headers: { 'Content-Disposition': disposition, ...(type && { 'Content-Type': type }) },
              body,
            }),
      ),
  })
  await signIn(portal, page)
  const contentDescription = `<a href="${contentFile}">Details</a>`
  const offer = {
    title: 'Branch Level',
    headline: 'Files',
    contentFile,
    link: contentFile,
    contentDescription,
  }
  // One record serves all three routes of the loop below. It carries the same address as
  // contentFile, as link and inside a piece of HTML, so whichever of them a page uses leads to the
  // hostile answer.
  services.broken.set('sales/dashboard', {
    totalrecords: 1,
    items: { data: [{ langCode: 'English', ...offer }] },
  })

  /** Opens the upload, and waits until its window shows it. */
  const open = async (name: string) => {
    const control = page.locator('button, a').filter({ hasText: name, visible: true }).first()
    const opened = await windowBehind(control)
    // The text is looked for inside an iframe of the opened window. An upload put straight into
    // the window would let this wait run out, even if it looked the same.
    await opened.frameLocator('iframe').getByText('New offer').waitFor()
    return opened
  }
  // The order matters at its end: the loop stops at qevcirculars, whose Details link and Download
  // button the rest of the test uses.
  for (const [route, name] of [
    ['whatsnew', 'Read More'],
    ['grievanceredressal', 'Click here for the list'],
    ['qevcirculars', 'Details'],
  ]) {
    await goTo(page, `MarketingPosters/${route}`)
    await (await open(name)).close()
  }
  // A browser's own way to open a link in a new tab leads to the portal.
  const [tab] = await Promise.all([
    page.context().waitForEvent('page'),
    page.getByRole('link', { name: 'Details' }).click({ button: 'middle' }),
  ])
  await tab.waitForURL('**/Varnel/**')
  await tab.close()

  // Each pair is a type and a body. For 'moved' the relative Location turns files/offer into
  // files/elsewhere, which the services answer with the hostile page, so a redirect is tried as
  // well as a direct answer.
  for (const served of [
    ['', hostilePage],
    ['moved', ''],
    ['image/svg+xml', hostileDrawing],
    ['application/xhtml+xml; name=offer.pdf', hostileDrawing],
  ]) {
    ;[type, body] = served
    await (await open('Download')).close()
  }
  // Browsers would take this picture for a page.
  ;[type, body] = ['image/png;,text/html', hostilePage]
  const download = page.getByRole('button', { name: 'Download' })
  const picture = await windowBehind(download)
  await picture.waitForURL('blob:**')
  // The body is still HTML, so no picture can be drawn from it. What counts is that the document
  // has become image/png and that the rest of the header, after the semicolon, has no say in it.
  expect(await picture.evaluate(() => document.contentType)).toBe('image/png')
  await picture.close()

  // A form for a word processor is saved, and leaves no empty window.
  ;[type, body, disposition] = ['application/octet-stream', 'PK', 'attachment; filename="Claim form.docx"']
  // The wait for the download is set up before the click, because an event that came first would
  // be missed.
  const [saved] = await Promise.all([page.waitForEvent('download'), download.click()])
  expect(saved.suggestedFilename()).toBe('Claim form.docx')
  // The one page left is the portal itself. This holds only because the windows opened above were
  // closed one after another.
  await expect.poll(() => page.context().pages().length).toBe(1)

  // What it leads to runs no more than the upload itself.
  ;[type, body, disposition] = ['text/html', hostilePage, 'inline']
  const opened = await open('Download')
  const link = opened.frameLocator('iframe').getByText('Go on')
  // A frame that has just come may miss a click of the mouse.
  const [next] = await Promise.all([
    opened.waitForEvent('popup'),
    link.evaluate((link: HTMLElement) => link.click()),
  ])
  await next.getByText('New offer').waitFor()
  expect(thefts(services)).toBe(0)

  // By itself it does run.
  await page.goto(contentFile)
  // This is the counterpart to the zero above: the same upload does steal once it is opened at its
  // own address, so the zero is not owed to a page that does nothing.
  await expect.poll(() => thefts(services)).toBe(1)
})

test('where the services take the rights of an upload, its links lead on, and one that fails can be asked for again', async () => {
  const { services } = portal
  // The links are relative to the address of the upload, which has a further part after
  // files/news/. From there ../form leads to files/form and ../letter to files/letter, the two
  // answers set below.
  const links = '<a href="../form" target="_blank">Form</a> <a href="../letter">Letter</a>'
  const form = new Blob(['%PDF-1.4'], { type: 'application/pdf' })
  services.broken.clear()
  services.broken.set('files/news', new Blob([hostilePage, links], { type: 'text/html' }))
  services.broken.set('files/form', form)
  services.broken.set('files/letter', new Blob(['PK'], { type: 'application/msword' }))
  // The test above ends with one theft and this one expects none, so the log starts empty.
  services.log.length = 0
  const page = await portal.visit()
  await signIn(portal, page)
  await goTo(page, 'MarketingPosters/whatsnew')
  const news = page.getByRole('button', { name: 'Read More' }).first()
  const opened = await windowBehind(news)
  for (const [name, type] of [
    ['Go on', 'text/html'],
    ['Form', 'application/pdf'],
  ]) {
    // The link is found in the window's own document, with no iframe between, unlike in the first
    // test.
    const next = await windowBehind(opened.getByText(name))
    await expect.poll(() => next.evaluate(() => document.contentType)).toBe(type)
  }
  await Promise.all([opened.waitForEvent('download'), opened.getByText('Letter').click()])
  // The first value shows that the hostile page was really read; without it, a count of zero would
  // prove little.
  expect([isRead(services), thefts(services)]).toEqual([true, 0])

  services.broken.set('files/news', form)
  await page.route('**/files/news/**', route => route.abort())
  const late = await windowBehind(news)
  const again = late.getByRole('button', { name: 'Try Again' })
  await again.waitFor()
  // Two windows now stand failed before the same upload. One is asked again once the route is
  // lifted, the other is left as it is, so that the reload below can tell them apart.
  const forgotten = await windowBehind(news)
  await forgotten.getByRole('button', { name: 'Try Again' }).waitFor()
  await page.unroute('**/files/news/**')
  await again.click()
  await late.waitForURL('blob:**')
  // A page that is loaded anew has nothing for it any more.
  await page.reload()
  // The window that got its document keeps it and stays open, while the one still waiting for the
  // old page is closed.
  await expect.poll(() => [late.isClosed(), forgotten.isClosed()]).toEqual([false, true])
})

test('a film plays in a window of its own, and whoever signs out leaves neither that nor a document open', async () => {
  portal.services.broken.clear()
  const page = await portal.visit()
  await signIn(portal, page)
  const open = async () => {
    const button = page.getByRole('button', { name: 'Download' }).filter({ visible: true }).first()
    const opened = await windowBehind(button)
    await expect.poll(() => opened.url()).toMatch(/^blob:/)
    return opened
  }
  await goTo(page, 'MarketingPosters/marketingposters')
  await page.getByRole('tab', { name: 'Videos' }).click()
  const film = await open()
  const video = film.locator('video')
  // Now and then Chromium leaves it to the user to begin.
  await video.evaluate((video: HTMLVideoElement) => video.play())
  // A time above zero shows that the film is moving, which a video element that merely exists
  // would not.
  await expect.poll(() => video.evaluate((video: HTMLVideoElement) => video.currentTime)).toBeGreaterThan(0)
  await goTo(page, 'MarketingPosters/qevcirculars')
  // Without this wait, the first visible Download button might still be one of the page before.
  await page.getByText('Dated:').first().waitFor()
  const circular = await open()
  await goTo(page, 'signout')
  await page.getByText('You have successfully logged out!').waitFor()
  await expect.poll(() => [film.isClosed(), circular.isClosed()]).toEqual([true, true])
})
