import { join } from 'node:path'
import { build, type Rolldown } from 'vite'
import { defaults } from '../config/index'
import type { Copy } from './copy'

/** The text of one of the three reference-data scripts, which a page runs before the application. */
export async function script(copy: Copy): Promise<string> {
  const [bundle] = (await build({
    configFile: false,
    logLevel: 'warn',
    define: {
      'import.meta.env.REFERENCE_COPY': JSON.stringify(copy),
      'import.meta.env.PORTAL_SUPPORT_MAIL': JSON.stringify(defaults().PORTAL_SUPPORT_MAIL),
    },
    build: {
      write: false,
      lib: { entry: join(import.meta.dirname, 'Data.ts'), formats: ['iife'], name: 'Data' },
    },
  })) as Rolldown.RolldownOutput[]
  return bundle.output[0].code
}
