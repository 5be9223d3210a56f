// The deployment's own addresses. The portal's page runs the configuration before this script, which may leave the second
// out; other pages may have none.
const ownSite = typeof UI_SERVER_IP_ADDRESS === 'string' ? UI_SERVER_IP_ADDRESS : location.origin
/**
 * The address is put into the middle of sentences, as in "Sign in at ..., open the premium-paid
 * statement", so a slash at its end would stand before the comma. The pattern takes away one slash
 * at the very end and leaves the others alone. `location.origin` has no slash at its end and
 * passes through unchanged. The answers take the value in when the lists below are built, so this
 * line has to stand above them.
 */
const site = ownSite.replace(/\/$/, '')
/**
 * `typeof` on a name that was never declared gives 'undefined', where reading the name itself
 * would throw and stop the whole module. A page without the configuration therefore goes on to the
 * address set at build time. The choice is made once, when the module loads: a global that is set
 * afterwards no longer reaches the answers, because the template strings below have already copied
 * the address. The build has to supply the second value, since it is written into the sentences as
 * it stands.
 */
const mail =
  typeof PORTAL_SUPPORT_MAIL === 'string' ? PORTAL_SUPPORT_MAIL : import.meta.env.PORTAL_SUPPORT_MAIL

/** The place of an entry gives its code, by which the languages are matched. */
const entries = (...texts: [faq: string, faqAnswer: string][]) =>
  texts.map(([faq, faqAnswer], at) => ({ faq, faqCode: `faq${at + 1}`, faqAnswer }))

/**
 * `entries` numbers the texts by place: the first becomes `faq1`, the premium calendar `faq4` and
 * the last `faq13`. A new entry put in after the third would make the calendar `faq5` and move all
 * later codes, so it must go into the Hindi list at the same place, or at the end of both. Answers
 * contain `<br>` and have to be shown as HTML. Those that name the site or the mail address need
 * backticks, as plain quotes would show the placeholder itself. In most questions a non-breaking
 * space follows "Re:", which matters when texts are compared.
 */
const english = entries(
  [
    'Re: I cannot add a new policy to my profile',
    'Please check these points and try again:<br>i) The date of birth and the gender in your profile are the same as in the policy.<br>ii) All details are typed as they stand in the policy bond.<br>iii) The policy has not ended. After a surrender, maturity or death claim it cannot be added.',
  ],
  [
    'Re:\u00a0I cannot add the policies of my spouse or children',
    'First enter your spouse and children in the family details of your profile, with the date of birth and gender that stand in their policies. Then add their policies as you add your own.',
  ],
  [
    'Re:\u00a0I cannot enrol the policies of my parents, brothers, sisters, other relatives or friends',
    'Your profile holds your own policies and those of your spouse and children. Everyone else needs a user ID of their own: they can register on this portal and add their policies there.',
  ],
  [
    'Re:\u00a0Problem with the premium calendar',
    'The calendar shows the due dates of the policies in your profile. If a date is missing, check that the policy has been added and has not lapsed. A premium that you have just paid stays in the calendar until it reaches the policy.',
  ],
  [
    'Re:\u00a0I cannot pay my premium online',
    'There are two usual reasons:<br>a. It is too early. A premium can be paid online only from some weeks before its due date.<br>b. The policy has lapsed. It must be revived before you can pay again; your branch will tell you the amount.',
  ],
  [
    'Re:\u00a0My policy is not listed for online premium payment',
    `A policy is not listed when:<br>i) your bank pays its premiums by mandate;<br>ii) it is a unit linked policy, which has a tab of its own;<br>iii) its next due date is still far ahead. If none of this is the case, please write to ${mail}.`,
  ],
  [
    'Re:\u00a0My account was debited for an online payment, but I have no e-receipt',
    'Please do not pay again at once. The e-receipt is made when the bank has confirmed the payment. If the payment failed, the bank returns the money. If neither happens within some days, give your branch the transaction number and the date.',
  ],
  [
    'Re:\u00a0I cannot download the e-receipt',
    `Allow pop-up windows for this site in your browser and try again. To read the receipt you need a program that opens PDF files.<br>If it still fails, sign in at ${site} with another browser or write to ${mail}.`,
  ],
  [
    'Re:\u00a0My account was debited twice for one online payment',
    'The second amount normally goes back to the account from which it was paid. If it has not come back after some days, give your branch the policy number, both transaction numbers and a copy of the bank statement.',
  ],
  [
    'Re:\u00a0How can I get the premium-paid statement or the receipts of my online payments again?',
    `Sign in at ${site}, open the premium-paid statement, and choose the policy and the financial year.<br>The receipts of your online payments stand in the list of your payments. You can open them there as often as you like.`,
  ],
  [
    'Re:\u00a0I have forgotten my password',
    'Choose the link for a forgotten password on the sign-in page. Enter your user ID and date of birth, then the one-time password (OTP) that we send you, and choose a new password.',
  ],
  [
    'Re:\u00a0I have forgotten my user ID',
    'Choose the link for a forgotten user ID on the sign-in page. Enter the number and the premium of one of your policies and your date of birth. We send the user ID to your registered mobile number or e-mail address.',
  ],
  [
    'Re: My enrolled policies are shown as not verified',
    'We compare each newly enrolled policy with our records. Until then it is shown as not verified. If this does not change within some days, check the date of birth and gender in your profile, or ask your branch.',
  ],
)

/**
 * These are the same thirteen questions in the same order as in `english`. Nothing here compares
 * the two lists, and an entry left out would give every later question the code of its neighbour:
 * without the sixth, the missing e-receipt would be `faq6` in Hindi and `faq7` in English. Only
 * the sixth question keeps the "Re:" prefix, so code that strips the prefix must also accept
 * questions without it. The numbering such as i) or a. is part of the text.
 */
const hindi = entries(
  [
    'प्रोफ़ाइल में नई पॉलिसी नहीं जुड़ रही है',
    'कृपया ये बातें जांचें और फिर से प्रयास करें:<br>i) आपकी प्रोफ़ाइल में जन्म तिथि और लिंग वही हैं जो पॉलिसी में हैं।<br>ii) सभी विवरण वैसे ही भरे गए हैं जैसे पॉलिसी बॉन्ड में हैं।<br>iii) पॉलिसी समाप्त नहीं हुई है। सरेंडर, परिपक्वता या मृत्यु दावे के बाद पॉलिसी नहीं जोड़ी जा सकती।',
  ],
  [
    'पति, पत्नी या बच्चों की पॉलिसी नहीं जुड़ रही है',
    'पहले अपनी प्रोफ़ाइल के पारिवारिक विवरण में पति या पत्नी और बच्चों के नाम भरें। उनकी जन्म तिथि और लिंग वही हों जो उनकी पॉलिसी में हैं। फिर उनकी पॉलिसी अपनी पॉलिसी की तरह ही जोड़ें।',
  ],
  [
    'माता-पिता, भाई, बहन, अन्य रिश्तेदारों या मित्रों की पॉलिसी नहीं जुड़ रही है',
    'आपकी प्रोफ़ाइल में आपकी, आपके पति या पत्नी की और आपके बच्चों की पॉलिसियां रहती हैं। बाकी सभी को अपनी अलग यूज़र आईडी चाहिए: वे इस पोर्टल पर पंजीकरण करके अपनी पॉलिसियां जोड़ सकते हैं।',
  ],
  [
    'प्रीमियम कैलेंडर में समस्या',
    'कैलेंडर में आपकी प्रोफ़ाइल की पॉलिसियों की देय तिथियां दिखती हैं। कोई तिथि न दिखे तो देखें कि पॉलिसी जोड़ी गई है और कालातीत (लैप्स) नहीं हुई है। अभी चुकाया गया प्रीमियम पॉलिसी में जमा होने तक कैलेंडर में दिखता रहता है।',
  ],
  [
    'प्रीमियम का ऑनलाइन भुगतान नहीं हो रहा है',
    'इसके प्रायः दो कारण होते हैं:<br>a. अभी समय नहीं आया है। प्रीमियम का ऑनलाइन भुगतान देय तिथि से कुछ सप्ताह पहले ही शुरू होता है।<br>b. पॉलिसी कालातीत (लैप्स) हो गई है। भुगतान से पहले उसे फिर से चालू कराना होगा; राशि आपकी शाखा बताएगी।',
  ],
  [
    'Re:\u00a0मेरी पॉलिसी ऑनलाइन प्रीमियम भुगतान की सूची में नहीं है',
    `पॉलिसी इन स्थितियों में सूची में नहीं होती:<br>i) उसका प्रीमियम आपका बैंक मैंडेट से चुकाता है;<br>ii) वह यूनिट लिंक्ड पॉलिसी है, जिसका अलग टैब है;<br>iii) उसकी अगली देय तिथि अभी दूर है। इनमें से कोई बात न हो तो कृपया ${mail} पर लिखें।`,
  ],
  [
    'ऑनलाइन भुगतान में खाते से राशि कट गई, पर ई-रसीद नहीं मिली',
    'कृपया तुरंत दोबारा भुगतान न करें। बैंक से भुगतान की पुष्टि होने पर ई-रसीद बनती है। भुगतान विफल हुआ हो तो बैंक राशि लौटा देता है। कुछ दिनों में दोनों में से कुछ न हो तो अपनी शाखा को लेनदेन संख्या और तिथि बताएं।',
  ],
  [
    'ई-रसीद डाउनलोड नहीं हो रही है',
    `अपने ब्राउज़र में इस साइट के लिए पॉप-अप की अनुमति दें और फिर से प्रयास करें। रसीद पढ़ने के लिए PDF खोलने वाला प्रोग्राम चाहिए।<br>फिर भी न हो तो किसी दूसरे ब्राउज़र से ${site} पर साइन इन करें या ${mail} पर लिखें।`,
  ],
  [
    'एक ही ऑनलाइन भुगतान के लिए खाते से दो बार राशि कट गई',
    'दूसरी राशि सामान्यतः उसी खाते में लौट आती है जिससे वह कटी थी। कुछ दिनों में न लौटे तो अपनी शाखा को पॉलिसी संख्या, दोनों लेनदेन संख्याएँ और बैंक स्टेटमेंट की प्रति दें।',
  ],
  [
    'प्रीमियम भुगतान विवरण या ऑनलाइन भुगतान की रसीदें फिर से कैसे पाएं?',
    `${site} पर साइन इन करें, प्रीमियम भुगतान विवरण खोलें और पॉलिसी तथा वित्तीय वर्ष चुनें।<br>ऑनलाइन भुगतान की रसीदें आपके भुगतानों की सूची में रहती हैं। उन्हें वहां जितनी बार चाहें खोल सकते हैं।`,
  ],
  [
    'मुझे अपना पासवर्ड याद नहीं है',
    'साइन इन पेज पर भूले हुए पासवर्ड का लिंक चुनें। अपनी यूज़र आईडी और जन्म तिथि भरें, फिर हमारा भेजा हुआ वन-टाइम पासवर्ड (ओटीपी) भरें और नया पासवर्ड चुनें।',
  ],
  [
    'मुझे अपनी यूज़र आईडी याद नहीं है',
    'साइन इन पेज पर भूली हुई यूज़र आईडी का लिंक चुनें। अपनी किसी एक पॉलिसी की संख्या और प्रीमियम तथा अपनी जन्म तिथि भरें। हम यूज़र आईडी आपके पंजीकृत मोबाइल नंबर या ई-मेल पते पर भेजते हैं।',
  ],
  [
    'जोड़ी गई पॉलिसियां “सत्यापित नहीं” दिख रही हैं',
    'हम हर नई जोड़ी गई पॉलिसी का अपने रिकॉर्ड से मिलान करते हैं। तब तक वह “सत्यापित नहीं” दिखती है। कुछ दिनों में यह न बदले तो अपनी प्रोफ़ाइल में जन्म तिथि और लिंग जांचें या अपनी शाखा से पूछें।',
  ],
)

/**
 * `data` and `data_IN_En` are one and the same array, so a change made through one name shows
 * under the other; sort or filter a copy. The Hindi list is an array of its own. To go from one
 * language to another, look an entry up by its `faqCode` and not by its question: `faq11` is the
 * forgotten password in both lists.
 */
export const RegisterComplaintFAQ = { data: english, data_IN_En: english, data_IN_Hi: hindi }
