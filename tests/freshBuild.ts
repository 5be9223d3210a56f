import { execSync } from 'node:child_process'
import { readdirSync, statSync } from 'node:fs'
import { join } from 'node:path'
import type { TestProject } from 'vitest/node'
import { built } from '../config/index'

/** The folders that the build is made of. */
export const sources = ['config', 'otherApplications', 'public', 'reference', 'scripts', 'services', 'src']

const changedAt = (path: string) => statSync(path, { throwIfNoEntry: false })?.mtimeMs ?? 0

/** Walks go through the portal as it was built. If that was before the last change, it is built here. */
function buildChanges(): void {
  const builtAt = changedAt(join(built, 'Varnel/index.html'))
  // A folder tells of what was taken out of it.
  const isOld = ['package-lock.json', ...sources, ...sources.flatMap(contents)].some(
    path => changedAt(path) > builtAt,
  )
  if (isOld) execSync('npm run build', { stdio: 'inherit' })
}

const contents = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter(name => !name.endsWith('.test.ts'))
    .map(name => `${folder}/${name}`)

export default function setup(project: TestProject): void {
  buildChanges()
  project.onTestsRerun(async () => buildChanges())
}
