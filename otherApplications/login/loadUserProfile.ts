import { jsonHeader, request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { session } from '#core/session/endSession'
import { kept } from '#core/session/kept'
import type { Button } from '#framework/Button'
import { find } from '#framework/find'

/** Asks once per session what the services know of the user, and names the user in the page's header. */
export async function loadUserProfile(): Promise<void> {
  if (!kept.get('premierServiceTag')) {
    const { ok, body } = await request<{ premierServiceTag: string; name: string; gender: string }>(
      session(),
      configUrl.common.QEV_ENTITLEMENT_GET_PROFILE_URL,
      { signedIn: true, headers: jsonHeader },
    )
    if (!ok) return
    const { premierServiceTag, name, gender } = body
    kept.setAll({ premierServiceTag, profileUserName: name, userGender: gender })
  }
  find<Button>('headerMenuId1')?.set({ text: kept.get('profileUserName') })
}
