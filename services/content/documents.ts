import { createRequire } from 'node:module'
import PDFDocument from 'pdfkit'

/** Writes the documents of the stand-in services: circulars, forms and brochures, and what a quote comes to. */

const find = createRequire(import.meta.url).resolve
const font = (face: string) =>
  find(`@expo-google-fonts/noto-sans-devanagari/${face}/NotoSansDevanagari_${face}.ttf`)

interface Sheet {
  title: string
  /** Rows of cells. What stands right of the first column is a figure. */
  tables?: string[][][]
  paragraphs: string[]
  /** What is to be filled in by hand. */
  fields?: string[]
}

export async function pdf({ title, tables = [], paragraphs, fields = [] }: Sheet): Promise<Blob> {
  const sheet = new PDFDocument({ size: 'A4', margin: 56, info: { Title: title, Author: 'QEV' } })
  const parts: Buffer[] = []
  sheet.on('data', part => parts.push(part))
  const written = new Promise(done => sheet.on('end', done))

  sheet.rect(0, 0, sheet.page.width, 72).fill('#0b4a7a')
  sheet.font(font('700Bold')).fontSize(20).fillColor('#fff').text('QEV', 56, 22)
  sheet.fontSize(16).fillColor('#0b4a7a').text(title, 56, 100)
  sheet.font(font('400Regular')).fontSize(11).fillColor('#1c2733')
  // Below a long table they might stand alone on a page.
  for (const paragraph of paragraphs) sheet.moveDown().text(paragraph, { lineGap: 3 })
  for (const data of tables) {
    sheet.moveDown()
    sheet.table({
      data,
      columnStyles: at => ({ align: { x: at ? 'right' : 'left' } }),
      defaultStyle: { border: [0, 0, 0.5, 0], borderColor: '#c5ced8', padding: 2 },
    })
  }
  for (const field of fields) {
    sheet.moveDown(1.5).text(field)
    const line = sheet.y
    sheet.moveTo(230, line).lineTo(540, line).strokeColor('#75828f').stroke()
  }
  sheet.end()
  await written
  return new Blob([new Uint8Array(Buffer.concat(parts))], { type: 'application/pdf' })
}
