/*
 * Serves the catalogue's news, plan types and products as lists in one envelope. Plans are
 * prepared once at load and doubled for the two languages. The addresses of pictures and pages
 * wait for the request, which brings the content base they start with.
 */
import { pageOf } from '../../reference/planPages'
import { Products } from '../../reference/products'
import { categories, plans } from '../plans'
import type { Endpoint } from '../server'

/** The content service's plan catalogue, in English and Hindi. */

const hindi: Record<string, string> = {
  'Endowment Plans': 'बंदोबस्ती योजनाएं',
  'Whole Life Plans': 'आजीवन योजनाएं',
  'Term Plans': 'सावधि योजनाएं',
  'Pension Plans': 'पेंशन योजनाएं',
  'Unit Linked Plans': 'यूनिट लिंक्ड योजनाएं',
  'Health Plans': 'स्वास्थ्य योजनाएं',
  'Children Plans': 'बाल योजनाएं',
  'Money Back Plans': 'मनी बैक योजनाएं',
}

/** The numbers are the quotes', so that a plan found here can be quoted. */
const listed = plans
  .map(plan => ({
    number: plan.catalogue ?? plan.number,
    name: plan.name,
    picture: plan.number,
    category: categories[plan.type],
    page: pageOf(plan),
  }))
  .filter(({ number }) => number)

/**
 * Each product category gives an English and a Hindi entry with the same comma-separated plan
 * numbers. The match is by exact category name, and a category without plans keeps its entries
 * with an empty reference.
 */
const planTypes = Products.data.flatMap(({ productName, productDescription }) => {
  const members = listed.filter(({ category }) => category === productName)
  const referenceNumber = members.map(({ number }) => number).join()
  return [
    { title: productName, contentDescription: productDescription, referenceNumber, langCode: 'English' },
    { title: hindi[productName], contentDescription: '', referenceNumber, langCode: 'Hindi' },
  ]
})

/**
 * Page and picture travel along only to build the links later. The headline prefers the catalogue
 * number, whereas the picture goes by the plan's own number, so the two can differ.
 */
const products = ['English', 'Hindi'].flatMap(langCode =>
  listed.map(({ number, name, picture, category, page }) => ({
    page,
    picture,
    title: name,
    headline: number,
    plans: langCode === 'Hindi' ? hindi[category] : category,
    provider: 'QEV',
    langCode,
  })),
)

/**
 * Both items share one title, and the language code tells them apart.
 */
const news = [
  { langCode: 'English', contentDescription: 'Truvesk, an endowment plan with cover from the first day' },
  { langCode: 'Hindi', contentDescription: 'Truvesk, एक बंदोबस्ती योजना जिसमें पहले दिन से बीमा सुरक्षा मिलती है' },
].map(item => ({ title: 'NEW_PRODUCT', ...item }))

const list = <Item>(data: Item[]) => ({ totalrecords: data.length, items: { data } })

/**
 * The destructuring takes page and picture out, so they reach the caller only inside the two
 * addresses. A Hindi page has the English file name with '_Hi' before '.html'.
 */
export const catalogueEndpoints: Record<string, Endpoint> = {
  'BFFService/sales/dashboard/scrollText/': () => list(news),
  'BFFService/sales/dashboard/plantypes/': () => list(planTypes),
  'BFFService/sales/dashboard/products/': ({ content }) =>
    list(
      products.map(({ page, picture, ...plan }) => ({
        ...plan,
        images: `${content}Varnel/modern/resources/ZOZCommon/images/newproducts/${picture}.png`,
        htmlFile: `${content}VLCore/data/QEVProducts/${page}${plan.langCode === 'Hindi' ? '_Hi' : ''}.html`,
      })),
    ),
}
