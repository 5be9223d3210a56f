/** The address of a data file that comes with the widgets. */
export const dataFile = (name: string): string => `modern/resources/Ostrel/data/${name}.json`
