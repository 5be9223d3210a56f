import { distance, localities } from './places'

type Point = { lat: number; lng: number }

/** Two places have a road between them unless a third lies in the circle that has the road for its diameter. */
const isRoad = (one: Point, other: Point): boolean => {
  const middle = { lat: (one.lat + other.lat) / 2, lng: (one.lng + other.lng) / 2 }
  const radius = distance(one, other) / 2
  return !localities.some(
    place => place !== one && place !== other && distance(place, middle) < radius * 0.999,
  )
}

/** The roads between the places: each as the numbers of its ends, and the points on its way. */
export const roads: { from: number; to: number; points: Point[] }[] = localities.flatMap((one, from) =>
  localities.flatMap((other, to) =>
    from < to && isRoad(one, other) ? [{ from, to, points: bend(one, other, from + to) }] : [],
  ),
)

/** Roads are seldom straight. */
function bend(one: Point, other: Point, seed: number): Point[] {
  const side = ((seed % 5) - 2) / 14
  return Array.from({ length: 13 }, (_, step) => {
    const way = step / 12
    const off = side * Math.sin(Math.PI * way) * (1 + 0.4 * Math.cos(9 * way + seed))
    return {
      lat: one.lat + way * (other.lat - one.lat) + off * (other.lng - one.lng),
      lng: one.lng + way * (other.lng - one.lng) - off * (other.lat - one.lat),
    }
  })
}

/** The shortest way along the roads, from and to the places nearest to the two positions. */
export function findWay(start: Point, end: Point): Point[] {
  const near = (position: Point) => {
    const distances = localities.map(place => distance(place, position))
    return distances.indexOf(Math.min(...distances))
  }
  const [first, last] = [near(start), near(end)]
  const lengths = new Map([[first, 0]])
  const ways = new Map<number, Point[]>([[first, []]])
  const open = new Set([first])
  while (open.size) {
    const at = [...open].reduce((best, each) => (lengthTo(each) < lengthTo(best) ? each : best))
    open.delete(at)
    if (at === last) break
    for (const { from, to, points } of roads) {
      if (from !== at && to !== at) continue
      const next = from === at ? to : from
      const length = lengthTo(at) + distance(localities[from], localities[to])
      if (length >= lengthTo(next)) continue
      lengths.set(next, length)
      ways.set(next, [...(ways.get(at) ?? []), ...(from === at ? points : [...points].reverse())])
      open.add(next)
    }
  }
  return [start, ...(ways.get(last) ?? []), end]

  function lengthTo(place: number): number {
    return lengths.get(place) ?? Number.POSITIVE_INFINITY
  }
}
