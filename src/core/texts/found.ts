import { locale } from './locale'

/** What is announced of a search, while its results are there to be seen. */
export const found = locale.getConfigs({
  IN_En: (count: number) => `${count} found`,
  IN_Hi: (count: number) => `${count} मिले`,
})
