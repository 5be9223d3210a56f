/** The administration is an application of its own. */
export const openAdministration = (): void => {
  location.href = `${location.origin}/Admin/#Landing`
}
