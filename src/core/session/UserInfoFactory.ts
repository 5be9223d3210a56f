import { kept } from './kept'
import { userCode } from './shelves'

/** Who is signed in, as the session knows it. */
export const UserInfoFactory = {
  /** A web token that counts before the stored one; emptied with the session. */
  value: '',

  getWebToken: (): string | undefined => UserInfoFactory.value || kept.get('securityInfo') || undefined,

  getUserId: (): string | undefined => kept.get('userId') || undefined,

  /** The same as the services know it: agents type their code as they like. */
  getUserCode: userCode,

  /** The role in small letters, such as "agent" or "class_1_officer". */
  getUserRole: (): string => kept.get('userRole').toLowerCase(),

  /** Who sells: customers buy directly, as do visitors. Plans differ in their bounds by this. */
  getChannel: (): 'direct' | 'nondirect' =>
    UserInfoFactory.getWebToken() && UserInfoFactory.getUserRole() !== 'customer' ? 'nondirect' : 'direct',

  getUserLocale: (): string => kept.get('yuqLocaleValue') || 'IN_En',
}
