import { existsSync, readFileSync } from 'node:fs'
import { join, relative } from 'node:path'
import { gzipSync } from 'node:zlib'
import { type BuildOptions, build, minifySync, type Plugin, type Rolldown } from 'vite'
import { contentPolicy } from '../config/contentPolicy'
import {
  built,
  configurls,
  defaults,
  environment,
  environments,
  lists,
  needed,
  settings,
  unfilled,
} from '../config/index'
import { entitlementScript } from '../reference/entitlementkeys'
import { pageOf, planPages } from '../reference/planPages'
import { planPictures } from '../reference/planPictures'
import { script } from '../reference/script'
import { translatorScripts } from '../reference/translators'
import { visitorPortal } from '../reference/visitorPortal/index'
import { plans } from '../services/plans'
import { firstForm, incomplete } from '../src/app/Varnel/firstForm'
import { greeting } from '../src/features/Login/greeting'
import { inAscii } from './inAscii'
import { type Files, filesIn, removeFormer, replaceFormer } from './replaceFormer'

/**
 * Builds the portal into a folder that any web server or phone shell can serve. The page loads one of two scripts, in
 * English or in Hindi, so that nobody waits for texts of the other language.
 */

type Language = 'IN_En' | 'IN_Hi'

const root = join(import.meta.dirname, '..')
const entry = join(root, 'src/app/Varnel/index.ts')
/** The oldest browsers that the portal runs in. */
const browsers = ['ios16.0', 'chrome109']
/** The notices that the authors of libraries and icons ask for. */
const licences = 'licences.md'
/** What stands in the page's own scripts. */
const inlineScripts = /(?<=<script>).*?(?=<\/script>)/gs
const pictures = 'Varnel/modern/resources/ZOZCommon/images/newproducts'

// Tests build what goes live. In an environment of their own, libraries would bring their code for developers.
process.env.NODE_ENV = 'production'

const slips = [
  ...(environments().includes(environment)
    ? []
    : [`There is no config/${environment}.js. ENVIRONMENT is one of: ${environments().join(', ')}`]),
  ...plans
    .filter(({ number }) => !existsSync(join(root, 'public', pictures, `${number}.png`)))
    .map(({ number }) => `Plan ${number} has no picture. This draws it: npx tsx scripts/planPictures.ts`),
  ...plans
    .filter(plan => !pageOf(plan) && plan.catalogue !== '')
    .map(({ number }) => `Plan ${number} has no page. Give it a row in reference/products.ts.`),
]
if (slips.length) {
  console.error(slips.join('\n'))
  process.exit(1)
}
const values = settings(environment)

// Nothing is written before the build is whole: the former one stays if anything goes wrong.
const files: Files = new Map()
for (const name of filesIn(join(root, 'public'))) add(name, readFileSync(join(root, 'public', name)))

const languages = { IN_En: await application('IN_En'), IN_Hi: await application('IN_Hi') }
for (const language of ['IN_En', 'IN_Hi'] as const) await moduleForOthers(language)

add('VLCore/config/configurls.js', configurls(environment))
add('Varnel/VLCore/data/Data.js', await script('live'))
add('CDNResources/scripts/Data.js', await script('shared'))
add('VLCore/data/Data.js', await script('core'))
add('VLCore/config/entitlementkeys.js', entitlementScript('core'))
add('CDNResources/scripts/entitlementkeys.js', entitlementScript('shared'))
for (const [name, text] of Object.entries(translatorScripts)) add(`VLCore/translators/${name}`, text)
for (const [name, text] of Object.entries(planPages())) add(`VLCore/data/QEVProducts/${name}`, text)
for (const [name, number] of Object.entries(planPictures()))
  add(`VLCore/images/QEVProducts/${name}.png`, readFileSync(join(root, 'public', pictures, `${number}.png`)))
for (const [name, text] of Object.entries(visitorPortal(defaults())))
  add(`CDNResources/data/visitorportal/${name}`, text)
// The last one, since it names the others.
add('Varnel/index.html', await page())

printSizes()
replaceFormer(built, files)
console.log(`\nThe portal for ${environment} is in ${relative(root, built)}`)
const missing = environment === 'development' ? [] : unfilled(configurls(environment))
if (missing.length)
  console.log(`\nNot filled in yet, in config/${environment}.js:\n  ${missing.join('\n  ')}`)
await removeFormer(built, files)

/** The page itself: with the style sheet and the sign-in form in it, an agent can type after one request. */
async function page(): Promise<string> {
  // Some texts hold values of the configuration.
  Object.assign(globalThis, values)
  const { default: english } = await import('../src/features/Login/LoginLocale.IN_En')
  const { default: hindi } = await import('../src/features/Login/LoginLocale.IN_Hi')
  const forms = {
    IN_En: {
      script: languages.IN_En.script,
      form: firstForm(english, greeting.IN_En),
      ...incomplete.IN_En,
    },
    IN_Hi: {
      script: languages.IN_Hi.script,
      form: firstForm({ ...english, ...hindi }, greeting.IN_Hi),
      ...incomplete.IN_Hi,
    },
  }
  const html = readFileSync(join(root, 'src/app/Varnel/index.html'), 'utf8')
    .replace('{ LANGUAGES }', () => JSON.stringify(forms).replaceAll('</', '<\\/'))
    .replace('{ SETTINGS }', `{${needed(languages.IN_En.code)}}`)
    .replace('{ LISTS }', () => JSON.stringify(lists()))
    .replace('/* STYLE */', () => String(files.get(`Varnel/${languages.IN_En.style}`)))
    .replace(inlineScripts, script => minifySync('page.js', script, { module: false }).code)
  const scripts = inAscii('.html', html).match(inlineScripts) ?? []
  return html.replace('{ POLICY }', contentPolicy(scripts, String(values.MAPS_IP_ADDRESS)))
}

/** Builds the application in one language, and names its two files. */
async function application(language: Language) {
  const folder = `Varnel/${language}`
  const output = await bundle(language, {
    license: { fileName: licences },
    rollupOptions: {
      input: entry,
      // Few files: on a slow phone each one costs time, however small it is.
      output: {
        codeSplitting: {
          groups: [
            // All that the first page needs.
            { name: firstPage(), debugName: 'first page', priority: 2 },
            // What shows and keeps texts of the content service. It has a large library, which few screens need.
            { name: 'content', test: /src\/core\/content\/|dompurify/, minShareCount: 2, priority: 2 },
            // What several areas are put together from.
            {
              name: 'shared',
              test: /src\/(widgets|core|framework|platform)\/|material-design-icons/,
              minShareCount: 2,
              priority: 1,
            },
          ],
        },
      },
    },
  })
  const script = output.find(file => file.type === 'chunk' && file.moduleIds.includes(entry))
  const style = output.find(({ fileName }) => /^index.*css$/.test(fileName))
  for (const file of output) {
    // One list serves both languages: their code differs in its texts alone.
    const name = file.fileName === licences ? `Varnel/${licences}` : `${folder}/${file.fileName}`
    // The page has this style sheet in it. Screens that fetch it again with theirs would have it overrule them.
    if (file.type === 'chunk')
      add(name, file.code.replaceAll(`./${style?.fileName}`, `./${script?.fileName}`))
    else add(name, file.source)
  }
  return {
    script: `${language}/${script?.fileName}`,
    style: `${language}/${style?.fileName}`,
    code: output.map(file => (file.type === 'chunk' ? file.code : '')).join('\n'),
  }
}

/**
 * Builds what the insurer's other applications load: one file with everything in it, and a style sheet, which have the
 * same names in every build.
 */
async function moduleForOthers(language: Language) {
  const output = await bundle(language, {
    cssCodeSplit: false,
    chunkSizeWarningLimit: Number.POSITIVE_INFINITY,
    rollupOptions: {
      input: join(root, 'otherApplications/index.ts'),
      preserveEntrySignatures: 'strict',
      output: {
        codeSplitting: false,
        entryFileNames: `${language}.js`,
        assetFileNames: '[name][extname]',
      },
    },
  })
  for (const file of output)
    add(`otherApplications/${file.fileName}`, file.type === 'chunk' ? file.code : file.source)
}

async function bundle(language: Language, options: BuildOptions) {
  const { output } = (await build({
    root,
    configFile: false,
    logLevel: 'warn',
    publicDir: false,
    // Every file finds the others beside itself, whatever address a server or phone shell gives them.
    base: './',
    define: {
      'import.meta.env.LANGUAGE': JSON.stringify(language),
      'import.meta.env.DEFAULTS': JSON.stringify(defaults()),
    },
    plugins: [textsIn(language)],
    build: {
      target: browsers,
      write: false,
      assetsDir: '',
      assetsInlineLimit: 0,
      // An iPhone that fails to fetch a script ahead never asks for it again, not even in a page that is loaded anew.
      modulePreload: {
        polyfill: false,
        resolveDependencies: (_, files) => files.filter(file => file.endsWith('.css')),
      },
      ...options,
      // On a busy machine it would go on about how long each plugin takes.
      rollupOptions: { checks: { pluginTimings: false, bundlerTimings: false }, ...options.rollupOptions },
    },
  })) as Rolldown.RolldownOutput
  return output
}

/**
 * Older phones know no ranges. `width < 768px` leaves the build as `not (min-width: 768px)` where it asks for the
 * screen, which they don't understand either, and as it is where it asks for a container. Browsers measure in parts of
 * a 64th: what is less below a width counts as the width itself.
 */
function withoutRanges(css: string): string {
  const below = (_: string, side: string, size: number, unit: string) => `(max-${side}:${size - 0.02}${unit})`
  return css
    .replace(/\((not \(min-[^)]*\))\)/g, '$1')
    .replace(/not \(min-(\w+):([\d.]+)(\w+)\)/g, below)
    .replace(/\(([\w.]+)<=(\w+)</g, '(min-$2:$1) and ($2<')
    .replace(/\((width|height)<([\d.]+)(\w+)\)/g, below)
    .replace(/\((width|height)>=/g, '(min-$1:')
}

/** Gives every module that the first page imports, however indirectly, to the page's own file. */
function firstPage(): (id: string, graph: Rolldown.ChunkingContext) => string | null {
  const modules = new Set<string>()
  return (id, graph) => {
    const follow = (module: string) => {
      if (modules.has(module)) return
      modules.add(module)
      for (const next of graph.getModuleInfo(module)?.importedIds ?? []) follow(next)
    }
    if (!modules.size) follow(entry)
    return modules.has(id) ? 'index' : null
  }
}

/** Takes the texts of one language: a module of English texts has a Hindi twin, named after the language. */
function textsIn(language: string): Plugin {
  return {
    name: 'texts',
    enforce: 'pre',
    resolveId(source, importer) {
      if (source.endsWith('.IN_En') && language !== 'IN_En')
        return this.resolve(source.replace('.IN_En', `.${language}`), importer)
    },
  }
}

function add(name: string, content: string | Uint8Array) {
  if (!/\.(html|js|json|css|svg)$/.test(name)) return void files.set(name, content)
  const text = Buffer.from(content).toString()
  files.set(name, inAscii(name, name.endsWith('.css') ? withoutRanges(text) : text))
}

/** Says what travels, compressed, until the application is there. An agent can type after the first file. */
function printSizes() {
  const first = ['Varnel/index.html', 'VLCore/config/configurls.js']
  for (const [language, { script }] of Object.entries(languages)) {
    const names = [...first, `Varnel/${script}`]
    const sizes = names.map(name => gzipSync(files.get(name) ?? '').length / 1000)
    console.log(`First page in ${language}: ${sizes.reduce((all, size) => all + size).toFixed(1)} kB`)
    for (const [at, name] of names.entries()) console.log(`  ${sizes[at].toFixed(1).padStart(6)} kB  ${name}`)
  }
}
