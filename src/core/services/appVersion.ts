/*
 * Decides at the start whether the installed application may be used, and leads to the store when
 * it may not or the user prefers to upgrade. The latest version comes from the service once, is
 * stored on the phone together with the installed one, and is read from there for the rest of the
 * session. Whatever can't be found out lets the user go on.
 */
import { covered } from '#core/pages/mask'
import { kept } from '#core/session/kept'
import type { PhoneRecords } from '#core/session/keptRecords'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import type { Asker } from '#framework/asker'
import { ask } from '#framework/MessageBox'
import { askPhone, phone } from '#platform/phone'
import { channelHeader } from './ChannelDescriptor'
import { jsonHeader, request } from './call'
import { configUrl } from './config'
import { openExternal } from './openExternal'
import { Qevsecureutil } from './Qevsecureutil'

const text = locale.getConfigs({
  IN_En: {
    TITLE: 'Upgrade Infromation',
    MANDATORY: 'This app is currently not supported. Please upgrade to enjoy our services.',
    AVAILABLE: 'New version of app is available. Please upgrade to enjoy our services.',
    UPGRADE: 'Upgrade',
  },
  IN_Hi: {
    TITLE: 'अपग्रेड की जानकारी',
    MANDATORY: 'यह ऐप अब समर्थित नहीं है। हमारी सेवाओं का लाभ लेने के लिए कृपया अपग्रेड करें।',
    AVAILABLE: 'ऐप का नया संस्करण उपलब्ध है। हमारी सेवाओं का लाभ लेने के लिए कृपया अपग्रेड करें।',
    UPGRADE: 'अपग्रेड करें',
  },
})

/** The installed version, as the welcome page shows it, however late it comes. Nothing where the phone refuses. */
export async function getCurrentAppVersion(): Promise<string> {
  try {
    // Without a bridge to the application, or with an empty version, this reads "Version: 0".
    return `Version:${(await phone().app?.version()) || ' 0'}`
  } catch {
    return ''
  }
}

type AppVersionData = PhoneRecords['appVersionData']

/**
 * Compares the installed application with the latest one, and goes on unless the user must upgrade, wants to, or has
 * turned elsewhere. The version service is asked once per session.
 */
export async function checkAppUpdate(asker: Asker, code: string, goOn: () => void): Promise<void> {
  // This only tells that the service has answered in this session; the data to compare are in the
  // phone's records.
  const known = kept.get('appVersionRes')
  const found = known
    ? await covered(asker, kept.fromPhone(asker, 'appVersionData'))
    : await askVersion(asker, code)
  // Installed 6.6.0 against 6.7: 6 equals 6, then 6 is less than 7, so the result is -1 and the
  // box comes.
  if (!found || doAppVersionCompare(found.currentVersion, found.appVersion) >= 0) return goOn()
  const mandatory = found.mandatoryUpdate === 'Y'
  const answer = await ask({
    title: text.TITLE,
    text: mandatory ? text.MANDATORY : text.AVAILABLE,
    buttons: mandatory ? { upgrade: text.UPGRADE } : { upgrade: text.UPGRADE, cancel: words.CANCEL },
  })
  // Only an explicit cancel goes on. A mandatory box has no such button, so its answer leads to
  // the store.
  if (answer !== 'cancel') openStore(found)
  // The phone may have signed its agent in behind the box.
  else if (!asker.signal.aborted) goOn()
}

async function askVersion(asker: Asker, appId: string): Promise<AppVersionData | undefined> {
  await Qevsecureutil.loadKey(asker)
  const { ok, body } = await request<{ appId: string; appversion: string; mandatoryUpdate: string }>(
    asker,
    configUrl.common.QEV_PLATFORM_BASE_AJAX_CALL_APP_VERSION__URL,
    { mask: true, headers: { ...jsonHeader, Channel: channelHeader() }, body: { appId }, timeout: 30_000 },
  )
  if (!ok || !body.appversion) return
  // Kept before the phone is asked: if that fails, later checks look into the phone's records and
  // don't ask the service again.
  kept.set('appVersionRes', body.appversion)
  const { app } = phone()
  // Without `app` this gives undefined, and a refusal is turned into the same below: both mean
  // that there is nothing to compare.
  const asked = askPhone(() => app && Promise.all([app.version(), app.packageName()]))
  const installed = await covered(asker, asked).catch(() => undefined)
  if (!installed?.[0]) return
  const [currentVersion, packageName] = installed
  const found = {
    appIdRes: body.appId ?? '',
    appVersion: body.appversion,
    mandatoryUpdate: body.mandatoryUpdate ?? '',
    packageName,
    currentVersion,
  }
  // Not awaited: this check already has the data, and the record is for the next one.
  void kept.toPhone('appVersionData', found)
  return found
}

/** 1 when version a is newer, -1 when b is; a part that one of them lacks counts as 0. */
export function doAppVersionCompare(a: string, b: string): -1 | 0 | 1 {
  const [partsA, partsB] = [a, b].map(version => String(version).split('.').map(Number))
  for (let at = 0; at < Math.max(partsA.length, partsB.length); at++) {
    const difference = (partsA[at] ?? 0) - (partsB[at] ?? 0)
    // NaN counts as no difference here, so a part that can't be read is passed over: 6.x against
    // 6.7 ends as 0.
    if (difference) return difference > 0 ? 1 : -1
  }
  return 0
}

function openStore({ packageName, appIdRes }: AppVersionData): void {
  if (phone().device?.platform === 'Android')
    openExternal(ANDROID_STORE_URL + encodeURIComponent(packageName), '_system')
  else openIosApp(appIdRes)
}

export function openIosApp(code: string): void {
  // A code that isn't listed, such as the empty one from a reply without `appId`, gets the first
  // page of the list.
  openExternal(IOS_STORE_PAGES[code] ?? Object.values(IOS_STORE_PAGES)[0], '_system')
}
