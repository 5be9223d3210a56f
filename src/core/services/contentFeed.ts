/** A list that the content service keeps: help pages, banners, forms and the like. */
export interface ContentFeedReply<Item> {
  totalrecords: number
  items: { data: Item[] }
}

/** What a reply lists; nothing when the service answered something else. */
export const itemsOf = <Item>({ items }: Partial<ContentFeedReply<Item>>): Item[] =>
  Array.isArray(items?.data) ? items.data : []

/** An item of the lists of help pages: a page in one language. */
export interface HelpPage {
  htmlFile: string
  langCode: string
}
