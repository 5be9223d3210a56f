import { locale } from '#core/texts/locale'

/** The plans as a comparison calls them, each with the name of the page that describes it, if it has one. */
const plans: Record<string, [name: string, page?: string] | undefined> = {
  562: ['Dormintal', 'QEVs_Dormintal'],
  537: ['New Tamberk', 'QEVs_New_Tamberk'],
  548: ['New Gressan', 'QEVs_New_Gressan'],
  523: ['Lunveric', 'QEVs_Lunveric'],
  659: ['Garrowin', 'QEVs_Garrowin'],
  614: ['Galdric', 'QEVs_Galdric'],
  541: ['Wintrask', 'QEVs_Wintrask'],
  552: ['Ombrin', 'QEVs_Ombrin'],
  647: ['Hurmond', 'QEVs_Hurmond_Plan'],
  556: ['Huxtrel-20 Years', 'QEVs_Huxtrel_20yrs'],
  558: ['Huxtrel-25 Years', 'QEVs_Huxtrel_25yrs'],
  569: ['Tavelund', 'QEVs_Tavelund'],
  527: ['Quellas', 'QEVs_Quellas'],
  635: ['Tobrenn II', 'QEVs_Tobrenn_2'],
  646: ['Pendrosk II', 'QEVs_Pendrosk_2'],
  638: ['Quorvik', 'QEVs_Quorvik'],
  622: ['New Calviro', 'QEVs_New_Calviro'],
  362: ['Pomerad VI', 'QEVs_Pomerad_VI'],
  533: ['Helvista', 'QEVs_Helvista'],
  516: ['Kesprin', 'QEVs_Kesprin'],
  519: ['Tessaldo', 'QEVs_Tessaldo'],
  565: ['Ruvena', 'QEVs_Ruvenna'],
  531: ['Dravik', 'QEVs_Dravik'],
  629: ['Nolvric'],
  517: ["QEV's Cancer Plan"],
  '622S': ['New Calviro-Single'],
}

/** What a comparison calls a plan; nothing for one that isn't in the table. */
export const getPlanName = (productCode: string): string | undefined => plans[productCode]?.[0]

/** The address of the page that describes a plan, in the agent's language. Not every plan has one. */
export function pageOf(productCode: string): string | undefined {
  const page = plans[productCode]?.[1]
  const language = locale.getLocale() === locale.langIdList.IN_Hi ? '_Hi' : ''
  return page && `../VLCore/data/QEVProducts/${page}${language}.html`
}
