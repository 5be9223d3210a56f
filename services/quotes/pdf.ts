/** Writes a document of one page: a title, and lines in columns of equal letters. */
export function pdf(title: string, lines: string[]): Buffer {
  // Other characters become '?', so each letter is one byte and string lengths can serve as byte
  // counts. Parentheses enclose PDF strings and must be escaped.
  const plain = (text: string) => text.replace(/[^ -~]/g, '?').replace(/[\\()]/g, '\\$&')
  const text = [
    'BT /F1 18 Tf 50 780 Td',
    `(${plain(title)}) Tj`,
    '/F2 10 Tf 15 TL 0 -20 Td',
    ...lines.map(line => `(${plain(line)}) '`),
    'ET',
  ].join('\n')
  const font = (name: string) => `<< /Type /Font /Subtype /Type1 /BaseFont /${name} >>`
  // An object's number is its position plus one, and references such as `4 0 R` rely on this
  // order.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R /F2 6 0 R >> >> >>',
    `<< /Length ${text.length} >>\nstream\n${text}\nendstream`,
    font('Helvetica-Bold'),
    font('Courier'),
  ]

  let file = '%PDF-1.4\n'
  const places = objects.map((object, at) => {
    // The offset must be taken before the object is appended.
    const place = file.length
    file += `${at + 1} 0 obj\n${object}\nendobj\n`
    return `${String(place).padStart(10, '0')} 00000 n \n`
  })
  const index = file.length
  // Counts the free entry 0 too: six objects make 7.
  const size = objects.length + 1
  file += `xref\n0 ${size}\n0000000000 65535 f \n${places.join('')}`
  file += `trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${index}\n%%EOF\n`
  return Buffer.from(file)
}
