import { locale } from '#core/texts/locale'
import { alert } from '#framework/MessageBox'
import { rowsOf } from './rowsOf'

/** A list that the content service keeps: help pages, banners, forms and the like. */
export interface ContentFeedReply<Item> {
  totalrecords: number
  items: { data: Item[] }
}

/** What a reply lists; nothing when the service answered something else. */
export const itemsOf = <Item>({ items }: Partial<ContentFeedReply<Item>>): Item[] => rowsOf(items?.data)

/** An item of the lists of help pages: a page in one language. */
export interface HelpPage {
  htmlFile: string
  langCode: string
}

const text = locale.getConfigs({
  IN_En: { title: 'Alert', noData: 'No Data Found' },
  IN_Hi: { title: 'चेतावनी', noData: 'कोई जानकारी नहीं मिली' },
})

/** Tells a user who has asked for a page that there is none. */
export const sayNoData = (): void => void alert(text.title, text.noData)
