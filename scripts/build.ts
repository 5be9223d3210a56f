import {
  cpSync,
  existsSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  writeFileSync,
} from 'node:fs'
import { dirname, join, relative } from 'node:path'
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

/** What a build leaves in its folder, and whoever deploys it: the page has other names for customers and staff. */
const known = [...readdirSync(join(root, 'public')), 'otherApplications', 'Pelvo', 'Admin', 'Hestmere']
const strange = existsSync(built) ? readdirSync(built).filter(name => !known.includes(name)) : []

// Tests build what goes live. In an environment of their own, libraries would bring their code for developers.
process.env.NODE_ENV = 'production'

const slips = [
  ...(strange.length
    ? [
        `${relative(root, built)} has something that no build has made: ${strange.join(', ')}. Put it elsewhere first.`,
      ]
    : []),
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

// In a folder of its own, since another build may be under way. The former one stays if anything goes wrong.
mkdirSync(join(root, '.cache'), { recursive: true })
const workplace = mkdtempSync(join(root, '.cache/build-'))
process.on('exit', () => rmSync(workplace, { recursive: true, force: true }))
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit(1))
const dist = join(workplace, 'portal')
cpSync(join(root, 'public'), dist, { recursive: true })

const languages = { IN_En: await application('IN_En'), IN_Hi: await application('IN_Hi') }
for (const language of ['IN_En', 'IN_Hi'] as const) await moduleForOthers(language)
write('Varnel/index.html', await page())

write('VLCore/config/configurls.js', configurls(environment))
write('Varnel/VLCore/data/Data.js', await script('live'))
write('CDNResources/scripts/Data.js', await script('shared'))
write('VLCore/data/Data.js', await script('core'))
write('VLCore/config/entitlementkeys.js', entitlementScript('core'))
write('CDNResources/scripts/entitlementkeys.js', entitlementScript('shared'))
for (const [name, text] of Object.entries(translatorScripts)) write(`VLCore/translators/${name}`, text)
for (const [name, text] of Object.entries(planPages())) write(`VLCore/data/QEVProducts/${name}`, text)
for (const [name, number] of Object.entries(planPictures()))
  cpSync(join(dist, pictures, `${number}.png`), join(dist, `VLCore/images/QEVProducts/${name}.png`))
for (const [name, text] of Object.entries(visitorPortal(defaults())))
  write(`CDNResources/data/visitorportal/${name}`, text)
for (const name of readdirSync(dist, { recursive: true, encoding: 'utf8' }))
  if (/\.(html|js|json|css|svg)$/.test(name))
    write(name, inAscii(name, readFileSync(join(dist, name), 'utf8')))
printSizes()
replaceFormer()
console.log(`\nThe portal for ${environment} is in ${relative(root, built)}`)
const missing = environment === 'development' ? [] : unfilled(configurls(environment))
if (missing.length)
  console.log(`\nNot filled in yet, in config/${environment}.js:\n  ${missing.join('\n  ')}`)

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
    .replace('/* STYLE */', () => readFileSync(join(dist, 'Varnel', languages.IN_En.style), 'utf8'))
    .replace(inlineScripts, script => minifySync('page.js', script, { module: false }).code)
  const scripts = inAscii('.html', html).match(inlineScripts) ?? []
  return html.replace('{ POLICY }', contentPolicy(scripts, String(values.MAPS_IP_ADDRESS)))
}

/** Builds the application in one language, and names its two files. */
async function application(language: Language) {
  const folder = `Varnel/${language}`
  const output = await bundle(language, {
    outDir: join(dist, folder),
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
    const name = `${folder}/${file.fileName}`
    // The page has this style sheet in it. Screens that fetch it again with theirs would have it overrule them.
    if (file.type === 'chunk')
      write(name, file.code.replaceAll(`./${style?.fileName}`, `./${script?.fileName}`))
    else if (name.endsWith('.css')) write(name, withoutRanges(String(file.source)))
  }
  // One list serves both languages: their code differs in its texts alone.
  renameSync(join(dist, folder, licences), join(dist, 'Varnel', licences))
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
    outDir: join(dist, 'otherApplications'),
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
  for (const { fileName, ...file } of output)
    if (file.type === 'asset' && fileName.endsWith('.css'))
      write(`otherApplications/${fileName}`, withoutRanges(String(file.source)))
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
      emptyOutDir: false,
      assetsDir: '',
      assetsInlineLimit: 0,
      modulePreload: { polyfill: false },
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

/** Puts the whole build in its place at once. Of two that end at the same moment, one tries again. */
function replaceFormer(triesLeft = 5) {
  try {
    renameSync(built, join(workplace, `former${triesLeft}`))
  } catch {
    // There is none, or another build has just taken it away.
  }
  try {
    renameSync(dist, built)
  } catch (error) {
    if (!triesLeft) throw error
    replaceFormer(triesLeft - 1)
  }
}

function write(name: string, text: string) {
  mkdirSync(dirname(join(dist, name)), { recursive: true })
  writeFileSync(join(dist, name), text)
}

/** Says what travels, compressed, until the application is there. An agent can type after the first file. */
function printSizes() {
  const first = ['Varnel/index.html', 'VLCore/config/configurls.js']
  for (const [language, { script }] of Object.entries(languages)) {
    const files = [...first, `Varnel/${script}`]
    const sizes = files.map(name => gzipSync(readFileSync(join(dist, name))).length / 1000)
    console.log(`First page in ${language}: ${sizes.reduce((all, size) => all + size).toFixed(1)} kB`)
    for (const [at, name] of files.entries()) console.log(`  ${sizes[at].toFixed(1).padStart(6)} kB  ${name}`)
  }
}
