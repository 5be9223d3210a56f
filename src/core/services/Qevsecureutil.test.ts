/*
 * Exercises the way of the public key from the platform's answer into the shared encryptor, and
 * what callers get before it is there. A fresh RSA key pair stands in for the platform's: the
 * public half goes in through a faked `http.send`, and the private half opens what `makeDatahide`
 * gives.
 */
import { constants, generateKeyPairSync, privateDecrypt } from 'node:crypto'
import { beforeEach, expect, test, vi } from 'vitest'
import { http } from '#framework/http'
import { Encryptor } from '#platform/rsa'
import { Qevsecureutil } from './Qevsecureutil'

const { publicKey, privateKey } = generateKeyPairSync('rsa', { modulusLength: 1024 })
const key = publicKey.export({ type: 'spki', format: 'der' }).toString('base64')
/**
 * Code 77 becomes 155 here, and halving it by a shift gives 77 again: the odd bit falls away.
 * Codes above 127 take two bytes in UTF-8, so the reader has to decode the text before it halves.
 */
const hidden = Buffer.from(
  key.replace(/./g, each => String.fromCharCode(2 * each.charCodeAt(0) + 1)),
).toString('base64')

const decrypted = (text: string) => {
  // Without padding handling the whole block of 128 bytes comes back: 0, 2, filler without zeros,
  // 0, then the text. The search starts at 2 to pass over the leading zero.
  const block = privateDecrypt(
    { key: privateKey, padding: constants.RSA_NO_PADDING },
    Buffer.from(text, 'base64'),
  )
  return block.subarray(block.indexOf(0, 2) + 1).toString()
}

beforeEach(() => {
  sessionStorage.clear()
  // The encryptor is shared by the whole module, so a key from an earlier test would still be in
  // it.
  Qevsecureutil.qevpkfe = new Encryptor()
})

test('a value is never sent as it is: without a key it is left empty', async () => {
  expect(Qevsecureutil.makeDatahide('secret')).toBe('')
  await Qevsecureutil.makeNewJSObject(key, '2')
  expect(decrypted(Qevsecureutil.makeDatahide('secret'))).toBe('secret')
  expect(decrypted(Qevsecureutil.makeDatahide(1234))).toBe('1234')
  for (const empty of ['', 0, false, null, undefined]) expect(Qevsecureutil.makeDatahide(empty)).toBe('')
})

test.each([
  ['its characters doubled', hidden, 1, true],
  ['as it is', key, '3', true],
  ['in a way that nobody knows', key, 4, false],
  ['not at all', '', 1, false],
])('the platform gives the key %s', async (_, appdata, appNumber, usable) => {
  http.send = async () => ({ status: 200, text: JSON.stringify({ appdata, appNumber }) })
  await Qevsecureutil.baseajaxcall()
  expect(Qevsecureutil.qevpkfe.ready).toBe(usable)
})

test('a tab that outlives its key finds the new one with the next page', async () => {
  await Qevsecureutil.makeNewJSObject(key, 2)
  // The kept key is tried first. Whatever becomes of it, the fetched one is set as well.
  sessionStorage.appdatacss = 'an old key'
  sessionStorage.appdatacssNum = '2'
  http.send = async () => ({ status: 200, text: JSON.stringify({ appdata: key, appNumber: 2 }) })
  await Qevsecureutil.baseajaxcall()
  expect(decrypted(Qevsecureutil.makeDatahide('secret'))).toBe('secret')
})

test('a secret waits for a key that is still missing', async () => {
  const screen = new AbortController()
  http.send = async () => ({ status: 0, text: '' })
  expect(await Qevsecureutil.hideSecret(screen, '1234')).toBe('')
  http.send = async () => ({ status: 200, text: JSON.stringify({ appdata: key, appNumber: 2 }) })
  expect(decrypted(await Qevsecureutil.hideSecret(screen, '1234'))).toBe('1234')
})

test('a key service that fails leaves the key, and is asked again', async () => {
  await Qevsecureutil.makeNewJSObject(key, 2)
  // This text is no JSON, so parsing throws before anything is kept, and `baseajaxcall` still
  // resolves.
  http.send = vi.fn(async () => ({ status: 503, text: '<html>' }))
  await Qevsecureutil.baseajaxcall()
  await Qevsecureutil.baseajaxcall()
  expect(http.send).toHaveBeenCalledTimes(2)
  expect(document.querySelector('.mask')).toBeNull()
  expect(Qevsecureutil.qevpkfe.ready).toBe(true)
})
