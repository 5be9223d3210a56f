/** A point on the earth, in decimal degrees. */
export interface Position {
  lat: number
  lng: number
}

/** Where the device is; nothing when the user refuses to tell, or the device can't within ten seconds. */
export function devicePosition(): Promise<Position | undefined> {
  return new Promise(answer => {
    if (!navigator.geolocation) return answer(undefined)
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => answer({ lat: coords.latitude, lng: coords.longitude }),
      () => answer(undefined),
      { enableHighAccuracy: true, timeout: 10_000 },
    )
  })
}
