import './Mask.css'

interface Wait {
  text: string
  /** It takes so long that the user has the page back. */
  isLong?: boolean
}

/** All that the page is covered for. */
const waits = new Set<Wait>()
const mask = Object.assign(document.createElement('div'), { className: 'mask', role: 'status' })

/**
 * Covers the page while somebody waits, and gives what ends that: the page is free once nobody waits any more. After
 * `patience` milliseconds the user has it back, and a light at its upper edge says that something is still on its way.
 */
export function cover(text: string, patience?: number): () => void {
  const wait: Wait = { text }
  waits.add(wait)
  draw()
  const giveBack = () => {
    wait.isLong = true
    draw()
  }
  const timer = patience && setTimeout(giveBack, patience)
  return () => {
    clearTimeout(timer)
    waits.delete(wait)
    draw()
  }
}

function draw(): void {
  const all = [...waits]
  const covering = all.findLast(({ isLong }) => !isLong)
  const shown = covering ?? all.at(-1)
  document[covering ? 'addEventListener' : 'removeEventListener']('click', holdBack, true)
  if (!shown) return mask.remove()
  mask.classList.toggle('light', !covering)
  if (mask.isConnected && mask.lastChild?.textContent === shown.text) return
  // Screen readers tell what changes on the page, not what comes with it.
  document.body.append(mask)
  const wheel = document.createElement('span')
  wheel.className = 'wheel'
  mask.replaceChildren(wheel, shown.text)
}

/** Keys would press through the mask what the pointer can't reach. Boxes lie above it. */
function holdBack(event: Event): void {
  if ((event.target as Element).closest('dialog')) return
  event.preventDefault()
  event.stopPropagation()
}
