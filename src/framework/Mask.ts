import './Mask.css'

let mask: HTMLElement | undefined

/** Covers the page while the user waits. There is one mask: a second call changes its text, one `hideMask` ends it. */
export function showMask(text: string): void {
  if (!mask?.isConnected) {
    mask = document.createElement('div')
    mask.className = 'mask'
    mask.role = 'status'
    document.body.append(mask)
  }
  const wheel = document.createElement('span')
  wheel.className = 'wheel'
  mask.replaceChildren(wheel, text)
}

export function hideMask(): void {
  mask?.remove()
}
