// Installs what a command lacks, so that it works as the first one typed on a fresh machine.
// Plain JavaScript without packages: nothing is installed yet when it runs.
import { execSync } from 'node:child_process'
import { existsSync, statSync } from 'node:fs'
import { findBrowser, hasWebKit } from './browser.mjs'

const lock = 'package-lock.json'
const installed = 'node_modules/.package-lock.json'
const age = file => (existsSync(file) ? statSync(file).mtimeMs : 0)

if (age(installed) < age(lock)) run('npm ci --include=dev --no-audit --no-fund')

if (process.argv.includes('browser')) {
  if (!findBrowser() && !install('chromium fonts-noto-core')) {
    console.error('The tests walk through the portal in Chromium. Install it, or name one in CHROMIUM.')
    process.exit(1)
  }
  if (!hasWebKit() && !install('webkit2gtk-driver xvfb'))
    console.warn(
      'The tests leave out WebKit, the engine of iPhones: it takes the Debian packages webkit2gtk-driver and xvfb.',
    )
}

/** Installs packages of Debian. Gives whether they could be had. */
function install(packages) {
  if (process.getuid?.() !== 0 || !existsSync('/etc/debian_version')) return false
  try {
    run(`apt-get update -q && apt-get install -qy ${packages}`)
    return true
  } catch {
    return false
  }
}

function run(command) {
  console.log(`> ${command}`)
  execSync(command, { stdio: 'inherit' })
}
