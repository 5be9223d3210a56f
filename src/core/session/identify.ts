import { kept } from './kept'
import { namesUntil } from './keptRecords'

interface User {
  userId: string
  userRole: string
  profileUserName?: string
}

/** The services know who signs in. What they said of whoever did so before, in the same tab, is gone. */
export function identify(user: User): void {
  kept.remove(...namesUntil('nextSignIn'))
  kept.set('userId', user.userId)
  kept.set('userRole', user.userRole)
  kept.set('profileUserName', user.profileUserName)
}
