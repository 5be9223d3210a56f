import { kept } from '#core/session/kept'

export type LanguageId = 'IN_En' | 'IN_Hi'

/** A package's texts: a member per language, of which the page loads only its own. */
export type LocaleTable<Texts> = { readonly [id in LanguageId]?: Texts }

const languageKey = 'yuqLocaleValue'

/** The language of the page: read once and then fixed until the page is loaded again. */
export const locale = {
  localeObj: undefined as LanguageId | undefined,

  locales: [
    { langName: 'English', countryName: 'IN', langId: 'IN_En', isdefault: 'true' },
    { langName: 'हिंदी', countryName: 'IN', langId: 'IN_Hi', isdefault: 'false' },
  ] as const,

  langIdList: { IN_En: 'IN_En', IN_Hi: 'IN_Hi' } as const,

  getDefaultCountry: (): LanguageId =>
    locale.locales.find(each => each.isdefault === 'true')?.langId ?? 'IN_En',

  createLocaleObj: (id: string): LanguageId | undefined =>
    locale.locales.find(each => each.langId === id)?.langId,

  getLocale(): LanguageId | undefined {
    if (!locale.localeObj) {
      // What was built has the texts of one language alone, whatever a browser has kept or forgotten.
      const built: LanguageId | undefined = import.meta.env.LANGUAGE
      if (!kept.get(languageKey)) kept.set(languageKey, built ?? locale.getDefaultCountry())
      locale.localeObj = built ?? locale.createLocaleObj(kept.get(languageKey))
    }
    return locale.localeObj
  },

  /** The texts of the page's language. A key that its table lacks gives no text, not the other language's. */
  getConfigs<Texts>(table: LocaleTable<Texts>): Texts {
    const id = locale.getLocale()
    return ((id && table[id]) ?? {}) as Texts
  },
}

/**
 * Makes a text table of the texts that the page was built with. Import the English ones: the build for Hindi
 * takes their twin, the module of the same name that ends in `.IN_Hi`.
 */
export const localeTable = <Texts>(texts: Texts): LocaleTable<Texts> => ({
  [import.meta.env.LANGUAGE ?? 'IN_En']: texts,
})
