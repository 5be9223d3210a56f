/*
 * Draws the SVG images that the page of apps shows, and returns them by name, without folder or
 * ending. `icon` reads a library icon and places it, `svg` wraps content in a picture of a given
 * size, and `shopButton` and `screen` combine the two. `pictures` gathers all of them, with the
 * badges taken from `apps`. The names must match those that `goMobilePage` writes into its links.
 */
import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { apps } from './goMobilePage'

/** The pictures of the page that presents the apps, drawn from icons. */

const find = createRequire(import.meta.url).resolve

/**
 * Position, size and colour go in by replacing the exact text `width="24" height="24"` of the
 * icon's file; where that text is missing, the icon would come back unchanged. A name that the
 * package lacks throws.
 */
const icon = (name: string, x: number, y: number, size: number, colour: string) =>
  readFileSync(find(`@material-design-icons/svg/filled/${name}.svg`), 'utf8').replace(
    'width="24" height="24"',
    `x="${x}" y="${y}" width="${size}" height="${size}" fill="${colour}"`,
  )

/**
 * The view box equals the size, so coordinates in the content are pixels of the picture. The
 * content goes in as it is: an `&` in a caption would have to be written as an entity.
 */
const svg = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" font-family="Noto Sans, sans-serif">${content}</svg>`

const shopButton = (name: string, text: string) =>
  svg(
    148,
    44,
    `<rect width="148" height="44" rx="8" fill="#1c2733"/>${icon(name, 12, 10, 24, '#fff')}
    <text x="46" y="28" font-size="15" font-weight="600" fill="#fff">${text}</text>`,
  )

/** The screens in the order of their numbers: a title, and an icon and a text for each row. */
const screens: [title: string, ...rows: [icon: string, text: string][]][] = [
  [
    'QEV Mobile',
    ['person', 'Customer'],
    ['payments', 'PayDirect'],
    ['calculate', 'Quotation'],
    ['badge', 'Agents'],
  ],
  ['Sign In', ['person', 'User ID'], ['lock', 'Password'], ['sms', 'One-time password']],
  ['My Policies', ['savings', 'Dormintal'], ['umbrella', 'Quorvik'], ['health_and_safety', 'Helvista']],
  ['Policy', ['event', 'Next due 14/02/2027'], ['currency_rupee', '₹12,450 a year'], ['group', 'Nominee']],
  ['Pay Premium', ['credit_card', 'Card'], ['account_balance', 'Net banking'], ['qr_code', 'UPI']],
  ['Receipts', ['receipt', 'February 2026'], ['receipt', 'February 2025'], ['receipt', 'February 2024']],
  ['Loans', ['currency_rupee', 'Up to ₹1,80,000'], ['percent', 'Interest'], ['edit_note', 'Apply']],
  ['Reminders', ['notifications', 'Premium due in 7 days'], ['celebration', 'Bonus declared']],
  ['PayDirect', ['tag', 'Policy number'], ['currency_rupee', 'Premium'], ['event', 'Date of birth']],
  ['Paid', ['check_circle', '₹12,450'], ['download', 'Download receipt']],
  ['New Quote', ['person', 'Name and age'], ['category', 'Plan'], ['currency_rupee', 'Sum assured']],
  ['Compare', ['savings', 'Dormintal'], ['savings', 'New Tamberk'], ['savings', 'Garrowin']],
  ['Benefits', ['trending_up', 'After 10 years'], ['trending_up', 'After 20 years'], ['flag', 'At maturity']],
  ['My Business', ['insights', 'First premium'], ['groups', 'Policies'], ['payments', 'Commission']],
  ['Posters', ['image', 'Child plans'], ['image', 'Pension for life'], ['share', 'Share']],
  ['Offices', ['location_on', 'Chennai'], ['location_on', 'Mumbai'], ['directions', 'Get direction']],
]

/**
 * Draws a blue title bar 60 high, then a card for each row below it.
 */
function screen([title, ...rows]: (typeof screens)[number]): string {
  // Cards are 72 high and start every 84, which leaves gaps of 12: the first at 76, the fourth at
  // 76 + 3 × 84 = 328. Six fit into the height of 640, the sixth ending at 568; a seventh would
  // end at 652. The tile of 44 sits 14 below the card's top, and the icon of 24 sits 10 inside the
  // tile.
  const cards = rows.map(
    ([name, text], at) => `<rect x="16" y="${76 + 84 * at}" width="328" height="72" rx="12" fill="#fff"/>
    <rect x="28" y="${90 + 84 * at}" width="44" height="44" rx="8" fill="#e2edf6"/>
    ${icon(name, 38, 100 + 84 * at, 24, '#0b4a7a')}
    <text x="88" y="${118 + 84 * at}" font-size="18" fill="#1c2733">${text}</text>`,
  )
  return svg(
    360,
    640,
    `<rect width="360" height="640" fill="#eef2f6"/><rect width="360" height="60" fill="#0b4a7a"/>
    <text x="20" y="38" font-size="20" font-weight="600" fill="#fff">${title}</text>${cards.join('')}`,
  )
}

/**
 * Reads the icon files anew on each call.
 */
export function pictures(): Record<string, string> {
  // The icon of 56 starts at 20, which leaves 20 on each side of the 96.
  const badges = apps.map(app => [
    `app-${app.id}`,
    svg(96, 96, `<rect width="96" height="96" rx="20" fill="#0b4a7a"/>${icon(app.icon, 20, 20, 56, '#fff')}`),
  ])
  // Numbers start at 1, so the order of `screens` decides which picture a link such as
  // `screen-1.svg` opens.
  return Object.fromEntries([
    ...badges,
    ...screens.map((each, at) => [`screen-${at + 1}`, screen(each)]),
    ['gallery', svg(24, 24, icon('photo_library', 0, 0, 24, '#0b4a7a'))],
    ['android', shopButton('android', 'Android')],
    ['ios', shopButton('phone_iphone', 'iPhone')],
  ])
}
