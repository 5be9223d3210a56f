/*
 * Tells device, system and browser apart by the user agent, read afresh at each call; the phone
 * app is told by the page's address instead.
 */
import { isPhoneApp } from './phone'

const agent = () => navigator.userAgent

/**
 * The first match wins: an Android agent also says Linux, and an iPhone's says "like Mac OS X".
 */
const systems: [string, RegExp][] = [
  ['iOS', /iPhone|iPad|iPod/],
  ['Android', /Android/],
  ['Windows', /Windows/],
  ['MacOS', /Mac OS/],
  ['ChromeOS', /CrOS/],
  ['Linux', /Linux/],
]

/**
 * Edge and Opera also name Chrome and Safari, so these two come last.
 */
const browsers: [string, RegExp][] = [
  ['Edge', /Edg/],
  ['Opera', /OPR\//],
  ['Samsung', /SamsungBrowser/],
  ['Firefox', /Firefox|FxiOS/],
  ['Chrome', /Chrome|CriOS/],
  ['Safari', /Safari/],
]

const named = (list: [string, RegExp][]) => list.find(([, mark]) => mark.test(agent()))?.[0] ?? 'Other'

export const isDesktop = (): boolean => !/Mobi|Android|iPhone|iPad/.test(agent())
export const osName = (): string => named(systems)
export const browserName = (): string => named(browsers)

/** The kind of place that the page runs in, as the services want to hear it. */
export const deviceKind = (): 'desktop' | 'mobileapp' | 'mobilebrowser' =>
  isDesktop() ? 'desktop' : isPhoneApp() ? 'mobileapp' : 'mobilebrowser'
