// biome-ignore-all format: one line a text

const IN_En = {
  ID_DASHBOARD_LEFTMENU_KNOWYOURPRODUCTS: 'Know Our Products',
  ID_Login_Label_PremiumCalculator: 'Premium Calculator',
  QEV_PRODUCTS_BUYPLAN: 'Buy Plan',

  /** The title after the way back from a category. */
  KNOW_YOUR_PRODUCTS: 'Know your Products',
  HEALTH_PLANS: 'Health Plans',
  NEW: 'New: ',
  NO_IMAGE: 'No Image',
  NO_RECORDS: 'No Records Found',
  NO_CATALOGUE: 'The plans are not on this device yet. Please connect to the internet and try again.',
  NO_PAGE: 'The description of this plan can not be shown now. Please try again later.',
}

/**
 * The type demands the same keys as the English texts, so a key added to one language alone
 * doesn't compile. HEALTH_PLANS is compared with the catalogue's plan types letter for letter, and
 * puts that category first only when they are equal. NEW ends in a space because the news text
 * follows it directly.
 */
const IN_Hi: typeof IN_En = {
  ID_DASHBOARD_LEFTMENU_KNOWYOURPRODUCTS: 'हमारे उत्पादों को जानें',
  ID_Login_Label_PremiumCalculator: 'प्रीमियम कैलकुलेटर',
  QEV_PRODUCTS_BUYPLAN: 'योजना खरीदें',

  KNOW_YOUR_PRODUCTS: 'अपने उत्पादों को जानें',
  HEALTH_PLANS: 'स्वास्थ्य योजनाएं',
  NEW: 'नया: ',
  NO_IMAGE: 'चित्र नहीं है',
  NO_RECORDS: 'कोई रिकॉर्ड नहीं मिला',
  NO_CATALOGUE: 'योजनाएं अभी इस डिवाइस पर नहीं हैं। कृपया इंटरनेट से जुड़कर फिर से प्रयास करें।',
  NO_PAGE: 'इस योजना का विवरण अभी नहीं दिखाया जा सकता। कृपया बाद में फिर से प्रयास करें।',
}

/**
 * The screens pick their texts from this once, when their modules load.
 */
export const ProductsLocale = { IN_En, IN_Hi }
