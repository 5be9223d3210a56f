import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { chromium } from 'playwright-core'
import { type Plan, plans } from '../services/plans'
import { findBrowser } from './browser.mjs'

/**
 * Draws the pictures of the plan list, one for each plan: `npx tsx scripts/planPictures.ts`. Run it when a plan has
 * been added. Plans of one type look the same, so that they are found together.
 */

const looks: Record<Plan['type'], [icon: string, color: string]> = {
  'Child Plan': ['child_care', '#0f6f7c'],
  Endowment: ['savings', '#0b4a7a'],
  Health: ['health_and_safety', '#b3261e'],
  Micro: ['spa', '#4b6b12'],
  'Money Back': ['currency_rupee', '#1b6e3c'],
  Pension: ['elderly', '#5b3a86'],
  Term: ['verified_user', '#7a3a0b'],
  'Unit Linked': ['trending_up', '#8a1c5b'],
  'Whole Life': ['all_inclusive', '#3d4f63'],
}

const here = dirname(fileURLToPath(import.meta.url))
const folder = join(here, '../public/Varnel/modern/resources/ZOZCommon/images/newproducts')
mkdirSync(folder, { recursive: true })

const browser = await chromium.launch({ executablePath: findBrowser() })
const page = await browser.newPage({ viewport: { width: 42, height: 42 }, deviceScaleFactor: 3 })
for (const [type, [icon, color]] of Object.entries(looks)) {
  const file = join(here, `../node_modules/@material-design-icons/svg/filled/${icon}.svg`)
  await page.setContent(`<body style="margin: 0; padding: 8px; background: ${color}; fill: #fff">
    ${readFileSync(file, 'utf8').replace('<svg', '<svg style="display: block; width: 26px; height: 26px"')}`)
  const picture = await page.screenshot()
  const numbers = plans.filter(plan => plan.type === type).flatMap(plan => [plan.number, plan.catalogue])
  for (const number of numbers) if (number) writeFileSync(join(folder, `${number}.png`), picture)
}
await browser.close()
