/*
 * Holds the list of apps and renders the page that presents them, with a card for each app and a
 * gallery of screens. The list has a second reader: `pictures.ts` draws a badge for each app from
 * the same entries, so the images that the cards point to exist only under the ids given here.
 * Store links are put together from a setting and the app's own id in that store.
 */
import { fromSetting, landingPage, logo, type Page, page, registrationNumber } from './page'

/**
 * One text for each language of `Page`: with a further language there, the compiler asks for its
 * text in every app.
 */
type Words = Record<Page['language'], string>

interface App {
  /**
   * Names the badge, too: `mobile` is shown from `images/app-mobile.svg`. It must be unique, or
   * one badge would replace the other.
   */
  id: string
  icon: string
  name: Words
  about: Words
  /** What the app is called in the stores. */
  android: string
  /**
   * Added to the end of the `IOS_STORE_URL` setting, as `android` is to `ANDROID_STORE_URL`.
   */
  ios: string
}

/** The insurer's apps, in the order of the page. */
export const apps: App[] = [
  {
    id: 'mobile',
    icon: 'apps',
    name: { en: 'QEV Mobile', hi: 'QEV मोबाइल' },
    about: {
      en: 'One app that brings the others to your phone. It installs those that you choose, keeps them up to date and opens them from one page.',
      hi: 'एक ऐप जो बाकी सभी ऐप आपके फ़ोन पर लाता है। आप जो चुनें उसे इंस्टॉल करता है, अपडेट रखता है और एक ही पेज से खोलता है।',
    },
    android: 'com.qev.mobile',
    ios: '1000000002',
  },
  {
    id: 'customer',
    icon: 'person',
    name: { en: 'QEV Customer', hi: 'QEV ग्राहक' },
    about: {
      en: 'Your policies in your pocket: due dates, bonuses, receipts and loans. Premiums are paid in three taps, and reminders come in time.',
      hi: 'आपकी पॉलिसियां आपकी जेब में: देय तिथियां, बोनस, रसीदें और ऋण। प्रीमियम तीन टैप में भरें और समय पर याद दिलाने वाला संदेश पाएं।',
    },
    android: 'com.qev.customer',
    ios: '1000000003',
  },
  {
    id: 'paydirect',
    icon: 'payments',
    name: { en: 'QEV PayDirect', hi: 'QEV पे-डायरेक्ट' },
    about: {
      en: 'Pay a premium or repay a loan without signing in. A policy number, the premium and the date of birth are enough, for your own policy or for that of a relative.',
      hi: 'बिना साइन इन किए प्रीमियम भरें या ऋण चुकाएं। पॉलिसी नंबर, प्रीमियम और जन्म तिथि काफ़ी है, चाहे पॉलिसी आपकी हो या किसी अपने की।',
    },
    android: 'com.qev.paydirect',
    ios: '1000000004',
  },
  {
    id: 'quotation',
    icon: 'calculate',
    name: { en: 'QEV Quotation', hi: 'QEV कोटेशन' },
    about: {
      en: 'What would a plan cost, and what would it pay? Enter your age and the amount, compare plans, and see the benefits year by year.',
      hi: 'योजना का खर्च कितना होगा और उससे क्या मिलेगा? अपनी उम्र और राशि डालें, योजनाओं की तुलना करें और हर साल का लाभ देखें।',
    },
    android: 'com.qev.quotation',
    ios: '1000000005',
  },
  {
    id: 'agents',
    icon: 'badge',
    name: { en: 'QEV Agents', hi: 'QEV एजेंट' },
    about: {
      en: 'For our agents: quotes at the customer’s table, the state of every policy and claim, commission and targets, and posters to share.',
      hi: 'हमारे एजेंटों के लिए: ग्राहक के सामने ही कोटेशन, हर पॉलिसी और दावे की स्थिति, कमीशन और लक्ष्य, और शेयर करने के लिए पोस्टर।',
    },
    android: 'com.qev.agents',
    ios: '1000000001',
  },
]

const footnote = `QEV India. Corporate Office: 14, Rajaji Salai, Chennai 600001. IRDAI Registration Number: ${registrationNumber}`

/** The page that presents the apps, with pictures of their screens. */
export function goMobilePage(language: Page['language'], settings: Record<string, unknown>): string {
  // The setting stands in the link twice, as `data-built` and as the start of `href`, so that a
  // script can tell which part to exchange. The app's id follows it directly: the setting has to
  // end with whatever comes before an id, as in `id=` for `id=com.qev.mobile`.
  const shop = (store: string, app: string, picture: string, caption: string) =>
    `<a ${fromSetting(store, String(settings[store]))} href="${settings[store]}${app}" target="_blank" rel="noopener"><img src="../images/${picture}.svg" alt="${caption}"></a>`

  // The badge has an empty `alt` because the heading above it already names the app. The captions
  // of the store buttons use the English name in both languages.
  const cards = apps.map(
    ({ id, name, about, android, ios }) => `<article>
<h2>${name[language]}</h2>
<img src="../images/app-${id}.svg" alt="" width="96" height="96">
<p>${about[language]}</p>
<div class="stores">
${shop('ANDROID_STORE_URL', android, 'android', `${name.en} for Android`)}
${shop('IOS_STORE_URL', ios, 'ios', `${name.en} for iPhone`)}
</div>
</article>`,
  )

  // The first screen is opened by its link; the gallery goes on with the last one.
  const others = Array.from({ length: 15 }, (_, at) => 16 - at)
  // The hidden links run from screen 16 down to 2, which with the visible first one makes 16, the
  // length of `screens` in `pictures.ts`. A screen added there needs both numbers in `others`
  // raised, or the gallery leaves it out.
  return page({
    language,
    title: 'QEVMobile',
    script: 'goMobile',
    body: `<header>
${logo}
<ul class="gallery">
<li><a href="../images/screen-1.svg"><img src="../images/gallery.svg" alt="" width="24" height="24"> Click here to view app screens</a></li>
${others.map(number => `<li hidden><a href="../images/screen-${number}.svg"></a></li>`).join('\n')}
</ul>
</header>
<main class="apps">
${cards.join('\n')}
</main>
<footer><a href="${landingPage}">Home</a><p>${footnote}</p></footer>`,
  })
}
