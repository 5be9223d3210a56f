import { session } from '#platform/session'

/** Who is signed in, as the session knows it. */
export const UserInfoFactory = {
  /** A web token that counts before the stored one; emptied with the session. */
  value: '',

  getWebToken: (): string | undefined => UserInfoFactory.value || session.get('securityInfo') || undefined,

  getUserId: (): string | undefined => session.get('userId') || undefined,

  getUserLocale: (): string => session.get('yuqLocaleValue') || 'IN_En',
}
