import { execSync } from 'node:child_process'
import { existsSync } from 'node:fs'

/** The Chromium for the tests: the one that CHROMIUM names, else the first on the path; empty when there is none. */
export function findBrowser() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM
  try {
    return execSync('command -v chromium || command -v google-chrome', { encoding: 'utf8' }).trim()
  } catch {
    return ''
  }
}

/** Whether the tests can walk in WebKit, too: its driver, and a screen that nobody sees. */
export const hasWebKit = () => ['WebKitWebDriver', 'Xvfb'].every(name => existsSync(`/usr/bin/${name}`))
