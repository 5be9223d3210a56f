import { find } from '#framework/find'

/** Closes every box, sheet, menu and message above the page. They stand beside the application, not in it. */
export function closeOverlays(): void {
  const main = find('main') ?? null
  for (const element of [...document.body.children])
    if (element.matches('dialog, .component, .toast') && !element.contains(main)) element.remove()
}
