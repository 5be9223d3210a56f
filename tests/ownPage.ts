import { mkdtempSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { basename, join } from 'node:path'
import type { BrowserContext } from 'playwright-core'
import { build } from 'vite'
import { afterAll, beforeAll } from 'vitest'
import { built } from '../config/index'

/** Under the same content policy as the portal's own. */
const page = () => `<!doctype html>
  ${readFileSync(join(built, 'Varnel/index.html'), 'utf8').match(/<meta http-equiv="Content-Security-Policy".*/)?.[0]}
  <meta name="viewport" content="width=device-width, initial-scale=1">
  <link rel="stylesheet" href="own/page.css">
  <script src="../VLCore/config/configurls.js"></script>
  <script type="module" src="own/page.js"></script>`

/**
 * Builds a script for a walk through what no page of the portal shows. The function that it gives puts two addresses
 * before a browser: the script's own page, `Varnel/own.html`, and the script itself, `own/page.js`, for any page.
 */
export function ownPage(script: string): (browser: BrowserContext) => Promise<void> {
  const files = mkdtempSync(join(tmpdir(), 'varnel-page-'))

  beforeAll(() =>
    build({
      configFile: false,
      logLevel: 'warn',
      publicDir: false,
      base: './',
      build: {
        outDir: files,
        emptyOutDir: true,
        assetsDir: '',
        assetsInlineLimit: 0,
        cssCodeSplit: false,
        rollupOptions: {
          input: join(import.meta.dirname, script),
          output: {
            entryFileNames: 'page.js',
            assetFileNames: ({ names }) =>
              names[0]?.endsWith('.css') ? 'page.css' : '[name]-[hash][extname]',
          },
        },
      },
    }),
  )
  afterAll(() => rmSync(files, { recursive: true }))

  return async browser => {
    await browser.route('**/own/*', route =>
      route.fulfill({ path: join(files, basename(new URL(route.request().url()).pathname)) }),
    )
    await browser.route('**/Varnel/own.html', route =>
      route.fulfill({
        contentType: 'text/html',
        headers: { 'Cross-Origin-Opener-Policy': 'same-origin' },
        body: page(),
      }),
    )
  }
}
