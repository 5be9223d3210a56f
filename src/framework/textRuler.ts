/** Measures texts before they are drawn, in pixels. */
export interface Ruler {
  /** The height of a line. */
  line: number
  width: (text: string) => number
}

const pen = document.createElement('canvas').getContext('2d')

/** For texts that look like those of an element. */
export function rulerFor(element: Element): Ruler {
  const { fontWeight, fontSize, fontFamily } = getComputedStyle(element)
  const size = Number.parseFloat(fontSize) || 12
  // Where the user has set the colours, browsers don't give the font in one piece.
  if (pen) pen.font = `${fontWeight} ${fontSize} ${fontFamily}`
  return { line: size * 1.25, width: text => pen?.measureText(text).width ?? text.length * size * 0.55 }
}
