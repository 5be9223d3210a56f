import './Mask.css'

let mask: HTMLElement | undefined
let givesBack: ReturnType<typeof setTimeout> | undefined

/**
 * Covers the page while the user waits. There is one mask: a second call changes its text, one `hideMask` ends it.
 * After `patience` milliseconds the user has the page back, and a light at its upper edge says that something is still
 * on its way.
 */
export function showMask(text: string, patience?: number): void {
  if (!mask?.isConnected) {
    mask = document.createElement('div')
    mask.className = 'mask'
    mask.role = 'status'
    document.body.append(mask)
  }
  const wheel = document.createElement('span')
  wheel.className = 'wheel'
  mask.replaceChildren(wheel, text)
  mask.classList.remove('light')
  document.addEventListener('click', holdBack, true)
  clearTimeout(givesBack)
  if (patience) givesBack = setTimeout(givePageBack, patience)
}

export function hideMask(): void {
  clearTimeout(givesBack)
  mask?.remove()
  document.removeEventListener('click', holdBack, true)
}

function givePageBack(): void {
  mask?.classList.add('light')
  document.removeEventListener('click', holdBack, true)
}

/** Keys would press through the mask what the pointer can't reach. Boxes lie above it. */
function holdBack(event: Event): void {
  if (!mask?.isConnected || (event.target as Element).closest('dialog')) return
  event.preventDefault()
  event.stopPropagation()
}
