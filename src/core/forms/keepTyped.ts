import { kept } from '#core/session/kept'
import { fieldsOf, fillIn } from '#framework/Form'
import { router } from '#framework/router'

/** The place of this page in the browser's history, by a name that outlives a reload. */
export function ownPlace(): string {
  const { typedAt = Math.random().toString(36).slice(2) } = history.state ?? {}
  router.note({ typedAt })
  return typedAt
}

/**
 * What is typed into a form comes back with its page: by Back and Forward, after a reload, and in another language.
 * Whoever opens the form anew finds it empty. A form calls this once it is on its page. Passwords are never kept, nor
 * are the fields that are named as secrets.
 */
export function keepTyped(form: Element, secrets: readonly string[] = []) {
  const place = ownPlace()
  const end = new AbortController()
  const isSecret = (field: Element & { name: string }) =>
    !field.name || secrets.includes(field.name) || field.matches('.zv_password')
  const keep = () => {
    const open = fieldsOf(form).filter(field => !isSecret(field))
    const values = Object.fromEntries(open.map(({ name, typedValue }) => [name, typedValue]))
    const forms = kept.getRecord('typedForms')
    // A page may show one form after another.
    kept.setRecord('typedForms', { ...forms, [place]: { ...forms?.[place], ...values } })
  }
  for (const change of ['input', 'change']) form.addEventListener(change, keep, { signal: end.signal })
  const restore = () => fillIn(form, kept.getRecord('typedForms')?.[place] ?? {})
  restore()
  return {
    /** Once more, over what came later. */
    restore,

    /** It has been sent. */
    forget(): void {
      // A field under the cursor reports a change as its page is left.
      end.abort()
      const { [place]: _, ...others } = kept.getRecord('typedForms') ?? {}
      kept.setRecord('typedForms', others)
    },
  }
}
