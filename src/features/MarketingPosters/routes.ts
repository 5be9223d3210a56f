/*
 * Maps the paths of the marketing screens to the modules that build them. The modules are imported
 * inside functions, so a screen's code is loaded when its route asks for it and not with this
 * table. Most routes let `opens` create the screen by calling a widget of the loaded module;
 * greetings of a given type need a step in between and have their own function.
 */
import { changeView, opens, withScreen } from '#core/pages/pages'
import { withOwnWork } from '#core/session/withSession'
import type { Route } from '#framework/router'

/**
 * Several routes share this module, and each picks another of its exports.
 */
const posters = () => import('./Posters')
const forms = () => import('./FormBrochures')
const greetings = () => import('./Greetings')

export const routes: Route[] = [
  { path: 'MarketingPosters/marketingposters', action: opens(posters, each => each.marketinglanding()) },
  { path: 'MarketingPosters/tomarketingposters', action: opens(posters, each => each.postersAndVideos()) },
  { path: 'MarketingPosters/postersdisplay', action: opens(posters, each => each.postersdisplay()) },
  {
    path: 'MarketingPosters/qevcirculars',
    action: opens(
      () => import('./Circulars'),
      each => each.qevcircularslanding(),
    ),
  },
  {
    path: 'MarketingPosters/whatsnew',
    action: opens(
      () => import('./WhatsNew'),
      each => each.whatsnewlanding(),
    ),
  },
  { path: 'MarketingPosters/formbrochures', action: opens(forms, each => each.formbrochureslanding()) },
  { path: 'MarketingPosters/forms', action: opens(forms, each => each.newformbrochureslanding()) },
  { path: 'MarketingPosters/greetings', action: opens(greetings, each => each.greetingslanding()) },
  { path: 'MarketingPosters/greetings/:type', action: onGreetingsType },
  ...withOwnWork([
    {
      path: 'MarketingPosters/greetingsForm',
      action: opens(
        () => import('./GreetingsForm'),
        each => each.greetingsform(),
      ),
    },
  ]),
  {
    path: 'MarketingPosters/grievanceredressal',
    action: opens(
      () => import('./GrievanceRedressal'),
      each => each.grievanceredressal(),
    ),
  },
]

/**
 * Receives the last part of the path: 'MarketingPosters/greetings/birthday' gives 'birthday', one
 * of the types in the occasions. The occasion is chosen before `changeView`, so the screen is
 * already set to it when it is shown.
 */
function onGreetingsType(type: string): void {
  withScreen(greetings, ({ greetingslanding }) => {
    const landing = greetingslanding()
    landing.showOccasion(type)
    changeView(landing)
  })
}
