import { changeView, withScreen } from '#core/pages/pages'
import type { Component } from '#framework/Component'
import { findType } from '#framework/find'
import type { Route } from '#framework/router'
import type { GreetingsLanding } from './Greetings'

/** Loads a screen and shows it. */
const open =
  <Module>(load: () => Promise<Module>, make: (module: Module) => Component) =>
  () =>
    void withScreen(load, module => changeView(make(module)))

const posters = () => import('./Posters')
const forms = () => import('./FormBrochures')
const greetings = () => import('./Greetings')

export const routes: Route[] = [
  { path: 'MarketingPosters/marketingposters', action: open(posters, each => each.marketinglanding()) },
  { path: 'MarketingPosters/tomarketingposters', action: open(posters, each => each.marketinglanding()) },
  { path: 'MarketingPosters/postersdisplay', action: open(posters, each => each.postersdisplay()) },
  {
    path: 'MarketingPosters/qevcirculars',
    action: open(
      () => import('./Circulars'),
      each => each.qevcircularslanding(),
    ),
  },
  {
    path: 'MarketingPosters/whatsnew',
    action: open(
      () => import('./WhatsNew'),
      each => each.whatsnewlanding(),
    ),
  },
  { path: 'MarketingPosters/formbrochures', action: open(forms, each => each.formbrochureslanding()) },
  { path: 'MarketingPosters/forms', action: open(forms, each => each.newformbrochureslanding()) },
  { path: 'MarketingPosters/greetings', action: open(greetings, each => each.greetingslanding()) },
  { path: 'MarketingPosters/greetings/:type', action: onGreetingsType },
  {
    path: 'MarketingPosters/greetingsForm',
    action: open(
      () => import('./GreetingsForm'),
      each => each.greetingsform(),
    ),
  },
  {
    path: 'MarketingPosters/grievanceredressal',
    action: open(
      () => import('./GrievanceRedressal'),
      each => each.grievanceredressal(),
    ),
  },
]

/** From one occasion to the other the cards stay; they are the same feed. */
function onGreetingsType(type: string): void {
  withScreen(greetings, ({ greetingslanding }) => {
    const shown = findType<GreetingsLanding>('greetingslanding')
    const landing = shown ?? greetingslanding()
    if (!shown) changeView(landing)
    landing.showOccasion(type)
  })
}
