/*
 * Turns the texts into feeds and serves the files that the feeds name. When the module loads, the
 * texts become items, mostly one per language, and a maker for each picture, film, page or PDF
 * goes into a shared map under the file's name. A call to a feed writes full addresses into its
 * items; a later call to the files address looks the name up in that map and only then makes the
 * file. So a name has to be registered while the lists are built, or its address leads to a 404.
 */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { type Endpoint, Refused } from '../server'
import { pdf } from './documents'
import { greetingCard, poster } from './pictures'
import * as texts from './texts'

/** The feeds of the content service that agents share with customers, and the files that they name. */

const languages = ['English', 'Hindi'] as const

type Item = Record<string, string>

/** Files are made when somebody opens them. */
const files = new Map<string, () => Blob | Promise<Blob>>()

/**
 * Hands the name back, so that an item can name its file and register it in one expression. A name
 * used twice keeps just the later maker, so names must differ across all lists.
 */
function file(name: string, make: () => Blob | Promise<Blob>): string {
  files.set(name, make)
  return name
}

/** The items of a feed in English, then those in Hindi. */
const inBoth = <Text>(
  items: readonly Text[],
  make: (item: Text, at: number, language: string) => Item,
): Item[] =>
  languages.flatMap((langCode, at) => items.map(item => ({ langCode, ...make(item, at, langCode) })))

/**
 * The contract wants texts, so the flag goes out as 'true' or, when it is left out, as 'false'.
 */
const posters = inBoth(texts.posters, ({ id, title, text, sign, colour, slogan, isNew }, at, language) => ({
  title: title[at],
  contentDescription: text[at],
  isNew: String(!!isNew),
  contentFile: file(`posters/${id}-${language}.svg`, () => poster(sign, colour, slogan[at])),
}))

const videos = inBoth(texts.videos, ({ id, title, text }, at, language) => ({
  title: title[at],
  contentDescription: text[at],
  contentFile: file(`videos/${id}-${language}.webm`, () => {
    // Read at each opening, so a film that can't be found fails that call and not the start.
    const film = readFileSync(join(import.meta.dirname, 'videos', `${id}-${language}.webm`))
    return new Blob([film], { type: 'video/webm' })
  }),
}))

/**
 * The date 2026-12-18 goes out as 2026-12-18T09:30:00 and stands in the PDF as 18/12/2026.
 */
const circulars = inBoth(texts.circulars, ({ id, title, text, date }, at, language) => ({
  title: title[at],
  contentDescription: text[at],
  createdAt: `${date}T09:30:00`,
  contentFile: file(`circulars/${id}-${language}.pdf`, () =>
    pdf({ title: title[at], paragraphs: [date.split('-').reverse().join('/'), text[at]] }),
  ),
}))

/**
 * A complete item has an empty link, which feed leaves empty, so no address is made for an article
 * that doesn't exist.
 */
const news = inBoth(texts.news, ({ id, title, text, isComplete }, at, language) => ({
  title: title[at],
  contentDescription: text[at],
  link: isComplete
    ? ''
    : file(`news/${id}-${language}.html`, () => {
        const page = `<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${title[at]}</title><h1>${title[at]}</h1><p>${text[at]}</p>`
        return new Blob([page], { type: 'text/html; charset=utf-8' })
      }),
}))

const brochures = inBoth(texts.brochures, ({ id, title, text, sign, colour, slogan }, at, language) => {
  // Registered once and named by two members, so files and contentFile lead to the same PDF.
  const brochure = file(`brochures/${id}-${language}.pdf`, () =>
    pdf({ title: title[at], paragraphs: [slogan[at].replace('|', ' '), text[at]] }),
  )
  return {
    title: title[at],
    images: file(`brochures/${id}-${language}.svg`, () => poster(sign, colour, slogan[at])),
    files: brochure,
    contentFile: brochure,
  }
})

/**
 * Numbers begin at 1 in each group and are given before the languages part, so PS-LOANS-1-English
 * and PS-LOANS-1-Hindi are the same form.
 */
const groupedForms = Object.entries(texts.forms).flatMap(([group, names]) =>
  names.map((name, number) => ({ group, name, number: number + 1 })),
)
const forms = inBoth(groupedForms, ({ group, name, number }, at, language) => ({
  title: group,
  contentDescription: name[at],
  contentFile: file(`forms/${group}-${number}-${language}.pdf`, () =>
    pdf({ title: name[at], paragraphs: [], fields: texts.formFields.map(field => field[at]) }),
  ),
}))

/**
 * Each wish has one language of its own, so these don't pass through inBoth. The occasion in the
 * file name keeps the two local_florist cards apart.
 */
const greetings = texts.greetings.map(({ sign, colour, wish, isWedding, langCode }) => ({
  langCode,
  title: wish.replace('|', ' '),
  plans: isWedding ? 'Anniversary' : 'Birthday',
  contentFile: file(`greetings/${isWedding ? 'anniversary' : 'birthday'}-${sign}.svg`, () =>
    greetingCard(sign, colour, wish),
  ),
}))

/** Readers show the last item first. */
const grievance = [
  ...inBoth([...texts.grievances].reverse(), ({ title, text }, at) => ({
    headline: 'Grievance',
    title: title[at],
    body: text[at],
  })),
  ...inBoth([texts.grievancePolicy], ({ title, text }, at, language) => ({
    headline: 'Files',
    title: 'Grievance Redressal Policy',
    contentFile: file(`grievance/policy-${language}.pdf`, () =>
      pdf({ title: title[at], paragraphs: [text[at]] }),
    ),
  })),
  ...Object.entries(texts.officers).map(([title, paragraphs]) => ({
    langCode: 'English',
    headline: 'Files',
    title,
    contentFile: file(`grievance/${title.replace(' ', '-')}.pdf`, () => pdf({ title, paragraphs })),
  })),
]

const feeds = 'BFFService/sales/dashboard'
/**
 * The members whose value is a file name. Any other member goes out unchanged, so a new one that
 * names a file has to be added here.
 */
const fileMembers = ['contentFile', 'files', 'images', 'link']

function feed(items: Item[]): Endpoint {
  // Done anew for each call, because the beginning of the address comes from the call. That
  // beginning must end in a slash, as the path follows it directly:
  // BFFService/sales/dashboard/files/posters/pension-Hindi.svg.
  const withAddresses = (item: Item, content: string) =>
    Object.fromEntries(
      Object.entries(item).map(([member, value]) => [
        member,
        value && fileMembers.includes(member) ? `${content}${feeds}/files/${value}` : value,
      ]),
    )
  return ({ content }) => ({
    totalrecords: items.length,
    items: { data: items.map(item => withAddresses(item, content)) },
  })
}

/** Visitors don't get these. */
const agentsOnly =
  (answer: Endpoint): Endpoint =>
  call =>
    call.state.tokens.has(String(call.headers.authorization)) ? answer(call) : new Refused(401)

/**
 * Forms and grievance are not wrapped in agentsOnly, so they answer visitors too.
 */
export const marketingEndpoints: Record<string, Endpoint> = {
  [`${feeds}/posters/`]: agentsOnly(feed(posters)),
  [`${feeds}/videos/`]: agentsOnly(feed(videos)),
  [`${feeds}/circulars/`]: agentsOnly(feed(circulars)),
  [`${feeds}/news/`]: agentsOnly(feed(news)),
  [`${feeds}/brochures/`]: agentsOnly(feed(brochures)),
  [`${feeds}/greetings/`]: agentsOnly(feed(greetings)),
  [`${feeds}/forms/`]: feed(forms),
  [`${feeds}/grievance/`]: feed(grievance),
  // The map holds plain names, so the rest of the address is decoded before the search.
  [`${feeds}/files/`]: ({ rest }) => files.get(decodeURIComponent(rest))?.() ?? new Refused(404),
}
