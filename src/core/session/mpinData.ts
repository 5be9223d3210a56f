import { type Asker, anybody } from '#framework/asker'
import { phone } from '#platform/phone'
import { kept } from './kept'
import type { PhoneRecords } from './keptRecords'
import { UserInfoFactory } from './UserInfoFactory'

export type MpinData = PhoneRecords['mpinData']

/** What the phone keeps of an agent's MPIN. */
export const mpinData = {
  /** A browser, or a phone shell without a protected store, keeps none. */
  available: (): boolean => !!phone().secureStore,

  /** Null when the phone has none, and undefined when it doesn't say: then nobody is told that there is none. */
  async read(asker: Asker): Promise<MpinData | null | undefined> {
    const record = await kept.fromPhone(asker, 'mpinData')
    if (record === null) return null
    // Nonsense says nothing of an MPIN either.
    if (typeof record?.userKey !== 'string') return undefined
    const last = kept.get('mpinForgotten')
    return last && record.since !== last ? withoutMpin(record) : record
  },

  /** Says whether the phone could keep it. */
  write: (record: MpinData): Promise<boolean> => replace({ ...record, since: kept.get('mpinForgotten') }),

  /** The device knows of no MPIN any more. */
  remove: (): Promise<boolean> => replace(null),

  /** Whether it is the MPIN of an agent, as a rule of the one who is signed in. */
  isOwn: ({ userKey }: MpinData, userCode = UserInfoFactory.getUserCode()): boolean =>
    userKey.trim().toUpperCase() === userCode.trim().toUpperCase(),

  /** The agent whose session has just expired. The phone may bring her back without a question, and nobody else. */
  returning: '',

  /** The device keeps nothing that signs in. It still knows who can, with the digits. */
  async forget(): Promise<void> {
    disown()
    const record = await mpinData.read(anybody())
    if (record) await mpinData.write(withoutMpin(record))
  },
}

const withoutMpin = (record: MpinData): MpinData => ({ ...record, rememberme: false, mpin: '' })

/** From now on nobody is signed in by what the phone has, whether or not it can forget that. */
const disown = () => kept.set('mpinForgotten', Date.now())

async function replace(record: MpinData | null): Promise<boolean> {
  const isKept = await kept.toPhone('mpinData', record)
  // What should have gone may still be there.
  if (!isKept) disown()
  return isKept
}
