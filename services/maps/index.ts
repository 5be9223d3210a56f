import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { feature } from 'topojson-client'
import type { GeometryCollection, Topology } from 'topojson-specification'
import { build, type Rolldown } from 'vite'
import type { Endpoint } from '../server'

/**
 * Stands in for the maps service, for development and tests: a script with the parts of its interface that the portal
 * uses. It draws borders from open data, and knows the places and roads of this folder.
 */
let script: Promise<Blob> | undefined

async function makeScript(): Promise<Blob> {
  const [{ output }] = (await build({
    root: import.meta.dirname,
    configFile: false,
    logLevel: 'warn',
    build: { write: false, lib: { entry: 'script.ts', formats: ['iife'], name: 'maps' } },
  })) as Rolldown.RolldownOutput[]
  return new Blob([output[0].code], { type: 'text/javascript' })
}

const shown =
  'India Pakistan Nepal Bhutan Bangladesh Sri Lanka Myanmar China Maldives Afghanistan Tajikistan Thailand'

/** The countries around, with their borders. */
async function countries(): Promise<object> {
  const file = join(import.meta.dirname, '../../node_modules/world-atlas/countries-10m.json')
  const world: Topology<{ countries: GeometryCollection<{ name: string }> }> = JSON.parse(
    await readFile(file, 'utf8'),
  )
  const { features, ...all } = feature(world, world.objects.countries)
  return { ...all, features: features.filter(({ properties }) => shown.includes(properties.name)) }
}

export const mapEndpoints: Record<string, Endpoint> = {
  'maps/api/js': () => {
    script ??= makeScript()
    return script
  },
  'maps/countries': countries,
}
