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
  document.addEventListener('click', holdBack, true)
}

export function hideMask(): void {
  mask?.remove()
  document.removeEventListener('click', holdBack, true)
}

/** Keys would press through the mask what the pointer can't reach. Boxes lie above it. */
function holdBack(event: Event): void {
  if (!mask?.isConnected || (event.target as Element).closest('dialog')) return
  event.preventDefault()
  event.stopPropagation()
}
