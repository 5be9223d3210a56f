// Installs what a command lacks, so that it works as the first one typed on a fresh machine.
// Plain JavaScript without packages: nothing is installed yet when it runs.
import { execSync } from 'node:child_process'
import { existsSync, statSync } from 'node:fs'
import { findBrowser } from './browser.mjs'

const lock = 'package-lock.json'
const installed = 'node_modules/.package-lock.json'
const age = file => (existsSync(file) ? statSync(file).mtimeMs : 0)

if (age(installed) < age(lock)) run('npm ci --include=dev --no-audit --no-fund')

if (process.argv.includes('browser') && !findBrowser()) {
  const canInstall = process.getuid?.() === 0 && existsSync('/etc/debian_version')
  if (!canInstall) {
    console.error('The tests walk through the portal in Chromium. Install it, or name one in CHROMIUM.')
    process.exit(1)
  }
  run('apt-get update -q && apt-get install -qy chromium fonts-noto-core')
}

function run(command) {
  console.log(`> ${command}`)
  execSync(command, { stdio: 'inherit' })
}
