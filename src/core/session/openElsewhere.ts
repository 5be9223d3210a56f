/** The pieces of work that other pages of this device are at. They tell one another, and ask anew after each change. */
export const openElsewhere = new Set<string>()

let pages: BroadcastChannel | undefined
let pieceHere = () => ''

export const tellOtherPages = (asks = true): void => pages?.postMessage({ asks, piece: pieceHere() })

/** Called once, with what says the piece that this page is at. */
export function watchOtherPages(piece: () => string): void {
  pieceHere = piece
  pages = new BroadcastChannel('portal')
  pages.onmessage = ({ data }) => {
    if (data.asks) openElsewhere.clear()
    if (data.piece) openElsewhere.add(data.piece)
    if (data.asks) tellOtherPages(false)
  }
  addEventListener('pagehide', () => pages?.postMessage({ asks: true }))
  tellOtherPages()
}
