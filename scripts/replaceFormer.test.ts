/*
 * Runs a whole replacement of one build by another in a temporary folder, which is deleted
 * afterwards. An old build is laid out with its links, replaceFormer writes the new one over it,
 * and removeFormer clears what is left, while a file of another build arrives in between.
 */
import { existsSync, mkdirSync, mkdtempSync, rmSync, symlinkSync, utimesSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { dirname, join } from 'node:path'
import { afterAll, expect, test } from 'vitest'
import { filesIn, removeFormer, replaceFormer } from './replaceFormer'

const home = mkdtempSync(join(tmpdir(), 'varnel-replaced-'))
afterAll(() => rmSync(home, { recursive: true }))

/**
 * The time is in seconds since 1970, so the default of 0 dates a file long before this process
 * began, which is what removeFormer takes as old.
 */
function write(name: string, time = 0) {
  mkdirSync(dirname(join(home, name)), { recursive: true })
  writeFileSync(join(home, name), '')
  utimesSync(join(home, name), time, time)
}

test('a build takes the place of all that was in its folder, but for links, and pages miss nothing meanwhile', async () => {
  // The folder is a link itself, as to that of a web server.
  const dist = join(home, 'dist')
  const links = { dist: 'web', 'web/Pelvo': 'Varnel', 'web/uploads': '../elsewhere' }
  for (const name of ['web/.DS_Store', 'web/Varnel/index-old.js', 'web/file/once/folder', 'web/folder'])
    write(name)
  write('elsewhere/kept')
  for (const [name, target] of Object.entries(links)) symlinkSync(target, join(home, name))
  const files = new Map(['Varnel/index-new.js', 'file', 'folder/once/file'].map(name => [name, name]))

  replaceFormer(dist, files)
  write('web/Varnel/index-other.js', Date.now() / 1000)
  const removed = removeFormer(dist, files)
  // removeFormer pauses before it deletes, so the old file is still there until the promise is
  // awaited.
  expect(existsSync(join(dist, 'Varnel/index-old.js'))).toBe(true)
  await removed
  // Another build has just written the last one.
  expect(filesIn(dist).sort()).toEqual([...files.keys(), 'Varnel/index-other.js'].sort())
  for (const name of ['dist/Pelvo/index-new.js', 'dist/uploads/kept'])
    expect(existsSync(join(home, name))).toBe(true)
})
