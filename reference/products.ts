/*
 * Builds the catalogue of plans by category, with texts, pictures and plan lists. Each category
 * expands its plan rows and joins them again into three comma-separated texts, which planPictures
 * splits and matches by position. The value of copy decides once, at load time, which plans and
 * page names go in. The order of categories and plans matters, since planPictures and the tests go
 * by position.
 */
import { copy } from './copy'
import { rows } from './rows'

/** A category of plans. A plan is its number, the name of its page and the name of its picture. */
function category(
  productId: string,
  productName: string,
  productDescription: string,
  picture: string,
  ProductIcon: string,
  ...texts: string[]
) {
  // The three joined texts need the same order and length, because one position stands for one
  // plan: Term Plans has the numbers '635,646,638', and its second page is QEVs_Pendrosk_2. A
  // comma inside a cell would shift the entries after it.
  const plans = rows('number page picture', ...texts)
  return {
    productId,
    productName,
    productDescription,
    ProductImage: `../../../VLCore/images/QEVProducts/${picture}.png`,
    ProductIcon,
    PlanNumber: plans.map(plan => plan.number).join(),
    PlanName: plans.map(plan => plan.page).join(),
    PlanImage: plans.map(plan => plan.picture).join(),
  }
}

/**
 * Has no blank at its end, unlike the two texts below; three categories add one themselves.
 */
const general =
  "Every person's needs for cover are their own. QEV's insurance plans are made to be chosen one by one, so that you find the cover that suits you."
const pension =
  'Pension plans give you a steady income in your later years. They suit senior citizens and everyone who plans early for a secure future. '
const unitLinked =
  'Unit linked plans join life cover with an investment. They let your savings grow with the market and can lower your tax. '

/**
 * Endowment Plans has 15 plans in the live copy and 11 in the others. The first plan of a category
 * also gives its number to the category's picture. The icon name endowmentplanicon occurs three
 * times, and planPictures keeps the last number, that of Money Back Plans.
 */
const categories = [
  category(
    'EndowmentPlans',
    'Endowment Plans',
    `${general} `,
    'qevdormintalimage',
    'endowmentplanicon',
    '662=QEVs_Dormintal=qevdormintal',
    '637=QEVs_New_Tamberk=qevnewtamberk',
    "648=QEVs_New_Gressan=QEV's-New-Gressan",
    "623=QEVs_Lunveric=QEV's-Lunveric",
    "614=QEVs_Galdric=QEV's-Galdric",
    "659=QEVs_Garrowin=QEV's-Garrowin",
    "641=QEVs_Wintrask=QEV's-Wintrask",
    '652=QEVs_Ombrin=qevombrin',
    '647=QEVs_Hurmond_Plan=qevhurmond',
    copy === 'core' ? "619=QEVs_Tesaldo=QEV's-Tessaldo" : "619=QEVs_Tessaldo=QEV's-Tessaldo",
    copy === 'core' ? "665=QEVs_Ruvena=QEV's-Ruvenna" : "665=QEVs_Ruvenna=QEV's-Ruvenna",
    ...(copy === 'live'
      ? [
          '611=QEVs_Ketrobe=ketrobe',
          '626=QEVs_Sorvind=sorvind',
          '643=QEVs_Tillanor=Tillanor',
          '640=QEV_Truvesk=Truvesk',
        ]
      : []),
  ),
  category(
    'WholeLifePlans',
    'Whole Life Plans',
    `${general} `,
    'qevWhole_Life_Plans',
    '',
    "631=QEVs_Dravik=QEV's-Dravik",
  ),
  category(
    'TermPlans',
    'Term Plans',
    `${general} `,
    'qevTerm_Plans',
    '',
    "635=QEVs_Tobrenn_2=QEV's-Tobrenn-2",
    "646=QEVs_Pendrosk_2=QEV's-Pendrosk-2",
    "638=QEVs_Quorvik=QEV's-Quorvik",
  ),
  category(
    'PensionPlans',
    'Pension Plans',
    pension,
    'qevPension_Plans',
    '',
    "362=QEVs_Pomerad_VI=QEV's-Pomerad-VI",
    "622=QEVs_New_Calviro=QEV's-New-Calviro",
    '617=QEVs_Chelmoria=Chelmoria',
    ...(copy === 'live' ? ["624=QEVs_Corbelin_Plan=QEV's-Corbelin-Plan"] : []),
  ),
  category(
    'UnitPlans',
    'Unit Linked Plans',
    unitLinked,
    'qevUnit_Plans',
    '',
    "616=QEVs_Kesprin=QEV's-Kesprin",
  ),
  category(
    'HealthPlans',
    'Health Plans',
    general,
    'qevHealth_Plans',
    '',
    "533=QEVs_Helvista=QEV's-Helvista",
    "517=QEVs_Ambrisel_Plan=QEV's-Ambrisel-Plan",
  ),
  category(
    'ChildPlans',
    'Children Plans',
    general,
    'qev_Children_Plans',
    'endowmentplanicon',
    "669=QEVs_Tavelund=QEV's-Tavelund",
    "627=QEVs_Quellas=QEV's-Quellas",
  ),
  category(
    'MoneyBackPlans',
    'Money Back Plans',
    general,
    'qevmoneybackbanner',
    'endowmentplanicon',
    "656=QEVs_Huxtrel_20yrs=QEV's-Huxtrel-20-years",
    "658=QEVs_Huxtrel_25yrs=QEV's-Huxtrel-25-years",
    '613=QEVs_Farlosk=qevfarlosk',
    '667=QEVs_Ulvenor=Ulvenor-667',
  ),
]

/**
 * All three members are one array, so a change made through one shows in the others.
 */
export const Products = { data: categories, data_IN_En: categories, data_IN_Hi: categories }
