/*
 * Checks the size limit of an upload through a real form, and the two requests behind a statement:
 * one that makes it, one that fetches it by key.
 */
import { expect, test, vi } from 'vitest'
import { http } from '#framework/http'
import { zv_form } from '#widgets/layout/containers'
import { zv_file } from './fields/file'
import { downloadFile, validateUplaodForm } from './files'

test.each([
  [100.49, 'passes'],
  [100.5, 'Upload Doc size should not exceed 100Kb'],
])('a file of %s kB: %s', (size, outcome) => {
  document.body.replaceChildren()
  // 100.49 kB becomes 102902 bytes, which rounds to 100 and passes; 100.5 kB is 102912 bytes,
  // which rounds to 101 and is refused.
  const value = new File([new Uint8Array(Math.ceil(size * 1024))], 'proof.pdf')
  const form = zv_form({ items: [zv_file({ name: 'uploadfile', value })] })
  document.body.append(form)
  const passes = validateUplaodForm(form)
  expect(passes ? 'passes' : document.querySelector('dialog .text')?.textContent).toBe(outcome)
})

test('a statement is fetched by the key that the service gives for it', async () => {
  vi.spyOn(window, 'open').mockReturnValue(null)
  const send = vi.spyOn(http, 'send').mockResolvedValueOnce({ status: 200, text: '{"fileKey":"a/7"}' })
  // Answers the requests after the first, so that the last call is the one for the PDF.
  send.mockResolvedValue({ status: 500, text: '' })
  await downloadFile(new AbortController(), 'https://services.example/statement', 'POST', { year: 2026 })
  expect(send.mock.calls[0][0]).toMatchObject({ method: 'POST', body: { year: 2026 } })
  expect(send.mock.lastCall?.[0].address).toMatch(/getReport\/a%2F7\.pdf\?filekey=a%2F7$/)
})
