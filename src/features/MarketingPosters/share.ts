import { shareDocument } from '#core/services/share'
import type { Asker } from '#framework/asker'
import { osName } from '#platform/device'
import { safeAddress } from '#platform/safeAddress'
import type { DashboardCommon } from './FeedList'

/** What a customer reads after the name of a file that the agent sends. */
const thanks = {
  poster: 'poster from QEV India, Thankyou,',
  video: 'video from QEV India, Thankyou ,',
  circular: 'circular from QEV India, Thank you,',
  brochure: 'brochure from QEV India, Thank you,',
  form: 'form from QEV India, Thank you,',
}

export type SharedKind = keyof typeof thanks

/** Lets the agent send a customer the file of a feed's item. */
export function shareItem(
  screen: Asker,
  kind: SharedKind,
  { title, contentDescription, contentFile }: DashboardCommon,
): void {
  const address = safeAddress(contentFile)
  if (!address) return
  // The title of a form is that of its group.
  const name = (kind === 'form' && contentDescription) || (title ?? '')
  const asLink = kind === 'video' || (kind === 'poster' && osName() === 'iOS')
  shareDocument(screen, { name, address, asLink, thanks: thanks[kind] })
}
