import { locale } from '#core/texts/locale'

/** The pages that describe plans. A comparison has links to them. */
const pages: Record<string, string | undefined> = {
  562: 'QEVs_Dormintal',
  537: 'QEVs_New_Tamberk',
  548: 'QEVs_New_Gressan',
  523: 'QEVs_Lunveric',
  659: 'QEVs_Garrowin',
  614: 'QEVs_Galdric',
  541: 'QEVs_Wintrask',
  552: 'QEVs_Ombrin',
  647: 'QEVs_Hurmond_Plan',
  556: 'QEVs_Huxtrel_20yrs',
  558: 'QEVs_Huxtrel_25yrs',
  569: 'QEVs_Tavelund',
  527: 'QEVs_Quellas',
  635: 'QEVs_Tobrenn_2',
  646: 'QEVs_Pendrosk_2',
  638: 'QEVs_Quorvik',
  622: 'QEVs_New_Calviro',
  362: 'QEVs_Pomerad_VI',
  533: 'QEVs_Helvista',
  516: 'QEVs_Kesprin',
  519: 'QEVs_Tessaldo',
  565: 'QEVs_Ruvenna',
  531: 'QEVs_Dravik',
}

/** The address of a plan's page, in the agent's language. Not every plan has one. */
export function pageOf(productCode: string): string | undefined {
  const page = pages[productCode]
  const language = locale.getLocale() === locale.langIdList.IN_Hi ? '_Hi' : ''
  return page && `../VLCore/data/QEVProducts/${page}${language}.html`
}
