import { randomUUID } from 'node:crypto'
import { lstatSync, mkdirSync, readdirSync, renameSync, rmSync, writeFileSync } from 'node:fs'
import { dirname, join, relative } from 'node:path'
import { setTimeout as pause } from 'node:timers/promises'

/** What a build is made of, by its names there, in the order in which it is written. */
export type Files = Map<string, string | Uint8Array>

/** The names of the files in a folder and below it. Links aren't followed. */
export const filesIn = (folder: string): string[] =>
  readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter(entry => entry.isFile())
    .map(({ parentPath, name }) => relative(folder, join(parentPath, name)))

/**
 * Puts a build into its folder, file by file: that may be a mount or a link, and pages are loaded from it meanwhile.
 * Where two builds end at once, each file is the one that came last.
 */
export function replaceFormer(folder: string, files: Files): void {
  for (const [name, content] of files) {
    const parts = name.split('/')
    // What is a file now may have been a folder, and the other way round.
    for (const at of parts.keys()) {
      const path = join(folder, ...parts.slice(0, at + 1))
      const isFolder = at < parts.length - 1
      const former = lstatSync(path, { throwIfNoEntry: false })
      if (former && former.isDirectory() !== isFolder) rmSync(path, { recursive: true })
    }
    const file = join(folder, name)
    const whole = `${file}.${randomUUID()}`
    mkdirSync(dirname(file), { recursive: true })
    writeFileSync(whole, content)
    // Nobody reads half of it, and whoever is reading the former one goes on with that.
    renameSync(whole, file)
  }
}

/** Removes what was there before this build began, and isn't in it. Another build's files are newer. */
export async function removeFormer(folder: string, files: Files): Promise<void> {
  const isOld = (name: string) => {
    const file = lstatSync(join(folder, name), { throwIfNoEntry: false })
    return file && file.mtimeMs < performance.timeOrigin
  }
  const former = () => filesIn(folder).filter(name => !files.has(name) && isOld(name))
  // Pages that are just being loaded still ask for it.
  if (former().length) await pause(2000)
  for (const name of former()) rmSync(join(folder, name), { force: true })
}
