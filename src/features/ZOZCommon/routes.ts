import type { Route } from '#framework/router'

/** The roads of a quote. With an `:id`, the number of a quote that the services keep, else that of a visitor. */
export const routes: Route[] = []
