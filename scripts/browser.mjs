import { execSync } from 'node:child_process'

/** The Chromium for the tests: the one that CHROMIUM names, else the first on the path; empty when there is none. */
export function findBrowser() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM
  try {
    return execSync('command -v chromium || command -v google-chrome', { encoding: 'utf8' }).trim()
  } catch {
    return ''
  }
}
