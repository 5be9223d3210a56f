/**
 * What the quote screens do differently from plan to plan. A new plan is a new row here; one without a row gets the
 * common form and none of the rest.
 */
export interface Plan {
  /** The entry form's widget type. */
  form: string
  /** Can be chosen for a comparison. */
  compares?: boolean
  /** The step bar of the entry form has the step "Illustration". */
  illustrationStep?: boolean
  /** The price can be illustrated. */
  illustration?: boolean
  /** The price leads nowhere but out. */
  exitOnly?: boolean
}

const plans: Record<string, Plan> = {
  362: { form: 'quoteinfoformsatype' },
  513: { form: 'quoteinfoformpaymenttermZOZ', illustration: true },
  516: { form: 'quoteinfoformtermulip', illustrationStep: true, illustration: true },
  517: { form: 'quoteinfoformcancer', exitOnly: true },
  519: { form: 'quoteinfoform', illustration: true },
  523: { form: 'quoteinfoform', compares: true, illustrationStep: true, illustration: true },
  526: { form: 'quoteinfoformmicro', compares: true, illustrationStep: true },
  527: {
    form: 'quoteinfoformsurvivalbenefitZOZ',
    compares: true,
    illustrationStep: true,
    illustration: true,
  },
  531: { form: 'quoteinfoformpaymenttermZOZ', illustration: true },
  533: { form: 'quoteformmultipleinsured', exitOnly: true },
  537: { form: 'quoteinfoform', compares: true, illustrationStep: true, illustration: true },
  541: { form: 'quoteinfoformpaymenttermZOZ', compares: true, illustrationStep: true, illustration: true },
  543: { form: 'quoteinfoformmicro', compares: true, illustrationStep: true },
  548: { form: 'quoteinfoform', compares: true, illustrationStep: true, illustration: true },
  552: { form: 'quoteinfoformpaymenttermZOZ', compares: true, illustrationStep: true, illustration: true },
  556: { form: 'quoteinfoformpaymenttermZOZ', compares: true, illustrationStep: true, illustration: true },
  558: { form: 'quoteinfoformpaymenttermZOZ', compares: true, illustrationStep: true, illustration: true },
  562: { form: 'quoteinfoform', compares: true, illustrationStep: true, illustration: true },
  565: { form: 'quoteinfoform', illustration: true },
  567: { form: 'quoteinfoform', illustration: true, exitOnly: true },
  569: { form: 'quoteinfoformpaymenttermZOZ', compares: true, illustrationStep: true, illustration: true },
  611: { form: 'quoteinfoformmicro', compares: true, illustrationStep: true },
  614: { form: 'quoteinfoform', compares: true, illustrationStep: true },
  617: { form: 'quoteinfoformpensiontype', exitOnly: true },
  622: { form: 'quoteinfoform', compares: true, illustrationStep: true },
  624: { form: 'quoteinfoformcorbelin' },
  635: { form: 'quoteinfoformterm' },
  638: { form: 'quoteinfoformterm' },
  640: { form: 'quoteinfoform', compares: true, illustrationStep: true },
  646: { form: 'quoteinfoformterm' },
  647: { form: 'quoteinfoform', compares: true, illustrationStep: true },
  659: { form: 'quoteinfoformpaymenttermZOZ', compares: true, illustrationStep: true },
  663: { form: 'quoteinfoformpaymenttermZOZ', compares: true, illustrationStep: true },
}

export const planOf = (productCode: string | undefined): Plan =>
  plans[productCode ?? ''] ?? { form: 'quoteinfoform' }
