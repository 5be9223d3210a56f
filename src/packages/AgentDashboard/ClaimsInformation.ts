/*
 * Sets up a list screen for claims by handing its base class a description: where the claims come
 * from, how they are sorted, what each row shows and how the choice of a type narrows them. It has
 * no methods of its own.
 */
import { jsonHeader } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { locale } from '#core/texts/locale'
import { word } from '#core/texts/serviceWords'
import { widget } from '#framework/widget'
import { agentdashboardlocale } from './agentdashboardlocale'
import { wholeAmount } from './formats'
import { codeCaptions, ListScreen } from './ListScreen'
import type { ClaimsDetails } from './serviceTypes'

const text = locale.getConfigs(agentdashboardlocale)

/**
 * The name is put into words for display, while the value stays as the code to compare with a
 * claim's type.
 */
const types = text.CLAIM_TYPE_LIST.map(({ name }) => ({ name: word(name), value: name }))

/** The claims on the agent's policies, all of them or those of one type. */
export class ClaimsInformation extends ListScreen<ClaimsDetails> {
  constructor() {
    super({
      title: text.CLAIMS_INFORMATION,
      back: 'agent/dashboard',
      codeCaption: codeCaptions.agent,
      // The choice of a type isn't part of the address; keep applies it to the claims themselves.
      address: () => configUrl.varnel.CLAIMS_DETAILS,
      isPaged: true,
      headers: () => jsonHeader,
      root: 'claims',
      sort: [
        row => Number(row.sumAssured),
        row => String(row.policyTerm ?? '').toLowerCase(),
        row => row.commencementDate ?? '',
        row => Number(row.policyNumber),
      ],
      heading: [text.PLAN, row => row.planName],
      number: [text.POLICY_NUMBER, row => row.policyNumber],
      columns: [
        [text.SUM_ASSURED, row => wholeAmount(row.sumAssured), 'large amount'],
        [text.CLAIMS_DOC, row => row.commencementDate, 'large'],
        [text.CLAIM_TYPE, row => word(row.claimType)],
        [text.TERM, row => row.policyTerm],
      ],
      emptyText: text.NO_DETAILS_TEXT,
      select: {
        label: text.CLAIM_TYPE,
        rows: [{ name: text.ALL, value: '' }, ...types],
        displayField: 'name',
        valueField: 'value',
        // Compares beginnings without regard to case: "Death" would keep both "DEATH" and "death
        // claim". An empty choice keeps every claim, and a claim without a type passes for that
        // one alone.
        keep: ({ claimType }, choice) =>
          String(claimType ?? '')
            .toLowerCase()
            .startsWith(choice.toLowerCase()),
      },
    })
  }
}

export const agentclaimsInformation = widget('agentclaimsInformation', ClaimsInformation)
