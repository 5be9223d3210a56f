import { type PhoneWindow, phone } from './phone'

/**
 * Takes the user to another site with a form post. A browser leaves this page for it. The phone app stays, opens
 * the site in a window above itself, and gives that window.
 */
export function postForm(address: string, fields: Record<string, string>): PhoneWindow | undefined {
  const form = document.createElement('form')
  form.method = 'post'
  form.action = address
  for (const [name, value] of Object.entries(fields)) {
    const input = document.createElement('input')
    input.type = 'hidden'
    input.name = name
    input.setAttribute('value', value)
    form.append(input)
  }
  const { browser } = phone()
  if (browser) return browser.open(selfSubmitting(form), '_blank', 'location=no,toolbar=no')
  document.body.append(form)
  form.submit()
  form.remove()
}

/** The address of a page that sends its form as soon as it is there. */
function selfSubmitting(form: HTMLFormElement): string {
  const page = `<!doctype html><meta charset="utf-8"><body>${form.outerHTML}<script>document.forms[0].submit()</script>`
  const bytes = new TextEncoder().encode(page)
  return `data:text/html;base64,${btoa(String.fromCharCode(...bytes))}`
}
