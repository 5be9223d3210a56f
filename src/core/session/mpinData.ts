import { phone, readRecord, writeRecord } from '#platform/phone'
import { UserInfoFactory } from './UserInfoFactory'

/** What the device keeps of the agent's MPIN. Its `mpin` is the service's form of it, not the digits. */
export interface MpinData {
  mobileNum: string
  userKey: string
  mpin: string
  rememberme: boolean
  userRole: string
}

export const mpinData = {
  /** A browser, or a phone shell without a protected store, keeps none. */
  available: (): boolean => !!phone().secureStore,

  read: (): Promise<MpinData | undefined> => readRecord<MpinData>(phone().secureStore, 'mpinData'),

  write: (record: MpinData): void => writeRecord(phone().secureStore, 'mpinData', record),

  /** The device knows of no MPIN any more. */
  remove: (): void => writeRecord(phone().secureStore, 'mpinData', null),

  /** Whether it is the MPIN of the agent who is signed in. */
  isOwn: ({ userKey }: MpinData): boolean =>
    userKey.trim().toUpperCase() === UserInfoFactory.getUserCode().toUpperCase(),

  /** The device no longer signs in by itself: whoever holds it has to know the digits. */
  async forget(): Promise<void> {
    const record = await mpinData.read()
    if (record?.rememberme) mpinData.write({ ...record, rememberme: false })
  },

  /** The device no longer signs in by itself, but still knows whose MPIN it was. */
  withdraw: (record: MpinData): void => mpinData.write({ ...record, rememberme: false, mpin: '' }),
}
