/** The address of a file of the portal's. The pages that use these widgets lie in a folder beside the portal's. */
export const portalFile = (name: string): string => `../Varnel/${name}`

/** The address of a data file that comes with the widgets. */
export const dataFile = (name: string): string => portalFile(`modern/resources/Ostrel/data/${name}.json`)
