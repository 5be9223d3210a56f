/** An entry of a list, as a service or a data file gives it. A widget is told which members it shows. */
export type Row = { readonly [member: string]: unknown }
