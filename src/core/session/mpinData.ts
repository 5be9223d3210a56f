import { phone } from '#platform/phone'
import { kept } from './kept'
import type { PhoneRecords } from './keptRecords'
import { UserInfoFactory } from './UserInfoFactory'

export type MpinData = PhoneRecords['mpinData']

/** What the phone keeps of an agent's MPIN. */
export const mpinData = {
  /** A browser, or a phone shell without a protected store, keeps none. */
  available: (): boolean => !!phone().secureStore,

  read: (): Promise<MpinData | undefined> => kept.fromPhone('mpinData'),

  write: (record: MpinData): void => kept.toPhone('mpinData', record),

  /** The device knows of no MPIN any more. */
  remove: (): void => kept.toPhone('mpinData', null),

  /** Whether it is the MPIN of an agent, as a rule of the one who is signed in. */
  isOwn: ({ userKey }: MpinData, userCode = UserInfoFactory.getUserCode()): boolean =>
    userKey.trim().toUpperCase() === userCode.trim().toUpperCase(),

  /** The agent whose session has just expired. The phone may bring her back without a question, and nobody else. */
  returning: '',

  /** The device keeps nothing that signs in. It still knows who can, with the digits. */
  async forget(): Promise<void> {
    const record = await mpinData.read()
    if (record) mpinData.write({ ...record, rememberme: false, mpin: '' })
  },
}
