import { request } from '#core/services/call'
import { rowsOf } from '#core/services/rowsOf'
import { currentApp } from '#core/session/currentApp'
import { locale } from '#core/texts/locale'
import type { Asker } from '#framework/asker'

/** A list that the content service keeps: help pages, banners, forms and the like. */
export interface ContentFeedReply<Item> {
  totalrecords: number
  items: { data: Item[] }
}

/** What a reply lists; nothing when the service answered something else. */
export const itemsOf = <Item>({ items }: Partial<ContentFeedReply<Item>>): Item[] => rowsOf(items?.data)

const langCodes = { IN_En: 'English', IN_Hi: 'Hindi' }

export const isInPageLanguage = ({ langCode }: { langCode?: string }): boolean =>
  langCode === langCodes[locale.getLocale() ?? 'IN_En']

interface FeedOptions {
  headers?: Record<string, string>
  /** The application that asks, as the content service names it. */
  channel?: string
  signedIn?: boolean
  /** Gives the items of all languages. */
  everyLanguage?: boolean
}

/** The items of a feed for the page's language, in the feed's order. Nothing when the feed can't be read. */
export async function loadFeed<Item extends object>(
  screen: Asker,
  address: string,
  { headers = {}, channel = currentApp.channel, signedIn = true, everyLanguage = false }: FeedOptions = {},
): Promise<Item[] | undefined> {
  const { ok, body } = await request<ContentFeedReply<Item>>(screen, `${address}/${channel}`, {
    method: 'GET',
    headers,
    signedIn,
    ownStatus: true,
  })
  if (!ok || !Array.isArray(body.items?.data)) return undefined
  return itemsOf(body)
    .map(asTexts)
    .filter(item => everyLanguage || isInPageLanguage(item))
}

/** All members of an item are texts, whatever the service writes in their place. */
const asTexts = <Item>(item: Item): Item =>
  Object.fromEntries(
    Object.entries(item ?? {}).flatMap(([name, value]) => (value === null ? [] : [[name, String(value)]])),
  ) as Item
