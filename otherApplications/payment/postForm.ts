import type { Asker } from '#framework/asker'
import { type PhoneWindow, phone } from '#platform/phone'
import { portalFile } from '../portalFile'

/**
 * Takes the user to another site with a form post. A browser leaves this page for it, unless the screen has gone by then.
 * The phone app stays, opens the site in a window above itself, and gives that window. Either fails when it can't.
 */
export function postForm(
  screen: Asker,
  address: string,
  fields: Record<string, string>,
): PhoneWindow | Promise<void> {
  const form = document.createElement('form')
  form.method = 'post'
  form.action = address
  form.target = '_top'
  for (const [name, value] of Object.entries(fields)) {
    const input = document.createElement('input')
    input.type = 'hidden'
    input.name = name
    input.setAttribute('value', value)
    form.append(input)
  }
  const { browser } = phone()
  if (!browser) return submitFromFrame(screen, form)
  try {
    return browser.open(selfSubmitting(form), '_blank', 'location=no,toolbar=no')
  } catch (error) {
    return Promise.reject(error)
  }
}

/** This page's own policy lets no form leave. The frame's page has another. */
function submitFromFrame({ signal }: Asker, form: HTMLFormElement): Promise<void> {
  return new Promise((submitted, fail) => {
    const frame = document.createElement('iframe')
    frame.hidden = true
    frame.src = portalFile('frames/payment.html')
    const end = () => {
      clearTimeout(timer)
      frame.remove()
      fail(new Error('The page for the form did not load'))
    }
    const timer = setTimeout(end, 10_000)
    frame.onload = () => {
      // Without a connection there is none.
      if (!frame.contentDocument) return end()
      clearTimeout(timer)
      frame.contentDocument.body.append(form)
      form.submit()
      submitted()
    }
    signal.addEventListener('abort', end)
    addEventListener('pagehide', () => frame.remove(), { once: true })
    document.body.append(frame)
  })
}

/** The address of a page that sends its form as soon as it is there. */
function selfSubmitting(form: HTMLFormElement): string {
  const page = `<!doctype html><meta charset="utf-8"><body>${form.outerHTML}<script>document.forms[0].submit()</script>`
  const bytes = new TextEncoder().encode(page)
  return `data:text/html;base64,${btoa(String.fromCharCode(...bytes))}`
}
