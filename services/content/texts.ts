/*
 * Holds the wording and the small facts from which the content feeds and their files are made;
 * apart from the greetings, which are put together by position, it is plain data. A pair is read
 * by index, 0 for English and 1 for Hindi, in the order of the languages in marketing.ts. Most
 * ids, and the names of form groups and officer lists, end up in file names, while signs and
 * colours are looked up by pictures.ts. The order within a list is the order in its feed, except
 * for the grievances, which are turned round there.
 */
import type { Colour } from './pictures'

/** What the stand-in content service has to tell: each text in English and in Hindi. */
export type Both = readonly [english: string, hindi: string]

/**
 * Where an item has files, the id is the stem of their names, with the language behind it, so it
 * must be unique within its list and fit into an address. The text goes into the feed as it
 * stands, and some texts carry b tags for that reason. A text that also goes into a PDF should
 * have none, since there the tags would be printed as letters.
 */
interface Item {
  id: string
  title: Both
  text: Both
}

/**
 * The bar in a slogan parts its lines: 'A salary|after 60' is written at heights 54 and 84. SVG
 * text doesn't wrap by itself, so each half has to be short enough for a picture 320 units wide.
 * The sign must be the name of a filled icon in the icon package; a wrong one shows only when the
 * poster is opened, because pictures are drawn no earlier. The six posters make twelve items, one
 * for each language.
 */
export const posters: (Item & { sign: string; colour: Colour; slogan: Both; isNew?: true })[] = [
  {
    id: 'child-plans',
    sign: 'family_restroom',
    colour: 'blue',
    isNew: true,
    slogan: ['Their dreams,|your cover', 'सपने उनके,|सुरक्षा आपकी'],
    title: ['Child plans', 'बाल योजनाएं'],
    text: [
      'Two plans that pay at <b>18, 20 and 22 years</b>, when college fees fall due.',
      'दो योजनाएं जो <b>18, 20 और 22 वर्ष</b> की उम्र पर भुगतान करती हैं, जब कॉलेज की फ़ीस देनी होती है।',
    ],
  },
  {
    id: 'pension',
    sign: 'savings',
    colour: 'brown',
    isNew: true,
    slogan: ['A salary|after 60', '60 के बाद भी|वेतन'],
    title: ['Pension for life', 'जीवन भर पेंशन'],
    text: [
      'Ten ways to receive a pension, with figures for ages 45 to 60.',
      'पेंशन पाने के दस तरीके, 45 से 60 वर्ष की उम्र के आंकड़ों के साथ।',
    ],
  },
  {
    id: 'health',
    sign: 'monitor_heart',
    colour: 'green',
    slogan: ['Hospital cash|every day', 'अस्पताल में|हर दिन नकद'],
    title: ['Helvista health cover', 'Helvista स्वास्थ्य कवर'],
    text: [
      'One plan for husband, wife, children and parents.',
      'पति, पत्नी, बच्चों और माता-पिता के लिए एक ही योजना।',
    ],
  },
  {
    id: 'term-cover',
    sign: 'local_cafe',
    colour: 'violet',
    slogan: ['One crore.|One cup of tea.', 'एक करोड़।|एक कप चाय।'],
    title: ['Term cover', 'टर्म कवर'],
    text: ['What a day of cover costs at the age of 30.', '30 वर्ष की उम्र में एक दिन के कवर का खर्च।'],
  },
  {
    id: 'savings',
    sign: 'trending_up',
    colour: 'sea',
    slogan: ['Save little,|save long', 'थोड़ा बचाएं,|लंबे समय तक'],
    title: ['Savings', 'बचत'],
    text: [
      'Small monthly premiums and what they become in 20 years.',
      'छोटे मासिक प्रीमियम, और 20 वर्ष में वे क्या बन जाते हैं।',
    ],
  },
  {
    id: 'revival',
    sign: 'health_and_safety',
    colour: 'red',
    slogan: ['Keep your|policy alive', 'अपनी पॉलिसी|चालू रखें'],
    title: ['Revival campaign', 'पुनर्चलन अभियान'],
    text: ['For customers whose policy has lapsed.', 'उन ग्राहकों के लिए जिनकी पॉलिसी बंद हो गई है।'],
  },
]

/** Their films lie in `videos`, named after the id and the language. */
export const videos: Item[] = [
  {
    id: 'term-cover',
    title: ['Cover for the price of tea', 'चाय की क़ीमत में कवर'],
    text: ['Ten seconds on what term cover costs a day.', 'दस सेकंड में जानें कि टर्म कवर का रोज़ का खर्च कितना है।'],
  },
  {
    id: 'child-plans',
    title: ['From the cradle to college', 'पालने से कॉलेज तक'],
    text: ['Why parents of small children begin now.', 'छोटे बच्चों के माता-पिता अभी से शुरुआत क्यों करें।'],
  },
]

/**
 * Stands newest first, and the feed keeps that order without sorting, so a new circular belongs at
 * the top. The date must be year, month and day with two digits for the last two, because it is
 * used in two ways: a time is hung on it for createdAt, and its parts are turned round for the
 * PDF, where 2026-10-05 becomes 05/10/2026. Title and text go into the PDF as well as the feed, so
 * a change here reaches both.
 */
export const circulars: (Item & { date: string })[] = [
  {
    id: 'bonus-rates',
    date: '2026-12-18',
    title: ['Revision of bonus rates for the year 2026-27', 'वर्ष 2026-27 के लिए बोनस दरों में संशोधन'],
    text: [
      'Simple reversionary bonus rates for participating plans, valid for policies that complete their year after 31st March 2026.',
      'सहभागी योजनाओं की साधारण प्रत्यावर्ती बोनस दरें, उन पॉलिसियों के लिए जिनका वर्ष 31 मार्च 2026 के बाद पूरा होता है।',
    ],
  },
  {
    id: 'revival-campaign',
    date: '2026-12-11',
    title: ['Special revival campaign, January to March 2027', 'विशेष पुनर्चलन अभियान, जनवरी से मार्च 2027'],
    text: [
      'Concession in late fee on lapsed policies. Medical reports within six months are accepted.',
      'बंद पॉलिसियों के विलंब शुल्क में छूट। छह महीने के भीतर की मेडिकल रिपोर्ट मान्य हैं।',
    ],
  },
  {
    id: 'pan-and-kyc',
    date: '2026-11-27',
    title: ['PAN and KYC for premiums above ₹50,000', '₹50,000 से अधिक प्रीमियम के लिए पैन और केवाईसी'],
    text: [
      'Documents to be collected with every proposal and every cash payment at the branch counter.',
      'वे दस्तावेज़ जो हर प्रस्ताव के साथ और शाखा काउंटर पर हर नकद भुगतान के साथ लेने हैं।',
    ],
  },
  {
    id: 'payment-mode',
    date: '2026-11-14',
    title: ['Change in mode of payment through the portal', 'पोर्टल से भुगतान की विधि में बदलाव'],
    text: [
      'Customers may move from yearly to monthly payment two months before the due date.',
      'ग्राहक देय तिथि से दो महीने पहले वार्षिक से मासिक भुगतान पर जा सकते हैं।',
    ],
  },
  {
    id: 'club-membership',
    date: '2026-11-02',
    title: ['Club membership 2027: qualifying conditions', 'क्लब सदस्यता 2027: पात्रता की शर्तें'],
    text: [
      'Minimum lives, first year commission and persistency for each club, with the last date for claims.',
      'हर क्लब के लिए न्यूनतम जीवन, प्रथम वर्ष का कमीशन और निरंतरता, दावे की अंतिम तिथि के साथ।',
    ],
  },
  {
    id: 'holidays',
    date: '2026-10-19',
    title: ['Festival holidays of branch offices', 'शाखा कार्यालयों की त्योहार की छुट्टियां'],
    text: [
      'List of days on which branches accept no cash; online payment stays open.',
      'उन दिनों की सूची जब शाखाएं नकद नहीं लेतीं; ऑनलाइन भुगतान खुला रहता है।',
    ],
  },
  {
    id: 'maternity',
    date: '2026-10-05',
    title: ['Maternity cover under Helvista', 'Helvista में मातृत्व कवर'],
    text: [
      'Waiting period, hospital cash per day and documents that a claim needs.',
      'प्रतीक्षा अवधि, प्रतिदिन अस्पताल नकद और दावे के लिए ज़रूरी दस्तावेज़।',
    ],
  },
]

/** The article behind an item has the same text. One without an article is complete in itself. */
export const news: (Item & { isComplete?: true })[] = [
  {
    id: 'digital-proposals',
    title: ['Proposals without paper in all branches', 'सभी शाखाओं में बिना काग़ज़ के प्रस्ताव'],
    text: [
      'From January every branch takes proposals that the agent has filled in on the phone. The customer signs with a one-time password, the papers are photographed, and the policy number comes by message, as a rule on the same day. Branches go on taking proposals on paper until the end of March.',
      'जनवरी से हर शाखा वे प्रस्ताव लेगी जो एजेंट ने फ़ोन पर भरे हैं। ग्राहक वन-टाइम पासवर्ड से हस्ताक्षर करता है, काग़ज़ों की फ़ोटो ली जाती है, और पॉलिसी नंबर आम तौर पर उसी दिन संदेश से आ जाता है। शाखाएं मार्च के अंत तक काग़ज़ पर भी प्रस्ताव लेती रहेंगी।',
    ],
  },
  {
    id: 'claims',
    title: ['98 of 100 death claims settled within 30 days', '100 में से 98 मृत्यु दावे 30 दिन में निपटाए गए'],
    text: [
      'The yearly report on claims is out. It shows settled and pending claims by plan, and the three papers that are most often missing: the original policy bond, the bank details of the nominee, and the certificate of the last attending doctor.',
      'दावों की वार्षिक रिपोर्ट आ गई है। इसमें योजना के अनुसार निपटाए गए और लंबित दावे हैं, और वे तीन काग़ज़ जो सबसे ज़्यादा छूटते हैं: मूल पॉलिसी बॉन्ड, नामित व्यक्ति का बैंक विवरण, और अंतिम चिकित्सक का प्रमाणपत्र।',
    ],
  },
  {
    id: 'help-line',
    isComplete: true,
    title: ['Agents’ help line open on Sundays', 'एजेंट हेल्पलाइन रविवार को भी खुली'],
    text: [
      'Until 31st March the help line answers <b>every day from 8 to 20</b>.',
      '31 मार्च तक हेल्पलाइन <b>हर दिन 8 से 20 बजे</b> तक उपलब्ध है।',
    ],
  },
]

/**
 * The slogan is used twice. On the cover picture its bar breaks the line; in the PDF the bar
 * becomes a space, so 'Savings|with cover' opens the document as 'Savings with cover'. Only the
 * first bar is replaced there, so a slogan should have no more than one. The id names both the
 * picture and the PDF, which differ in their endings. A title that is the same in both languages
 * is still given twice, because it is read by the index of the language.
 */
export const brochures: (Item & { sign: string; colour: Colour; slogan: Both })[] = [
  {
    id: 'garrowin',
    sign: 'trending_up',
    colour: 'blue',
    slogan: ['Savings|with cover', 'सुरक्षा के|साथ बचत'],
    title: ['Garrowin', 'Garrowin'],
    text: [
      'An endowment plan: a sum at maturity with bonuses, and cover for the family until then.',
      'एक बंदोबस्ती योजना: परिपक्वता पर बोनस के साथ राशि, और तब तक परिवार के लिए सुरक्षा।',
    ],
  },
  {
    id: 'helvista',
    sign: 'monitor_heart',
    colour: 'green',
    slogan: ['Health for|the family', 'पूरे परिवार|का स्वास्थ्य'],
    title: ['Helvista', 'Helvista'],
    text: [
      'Cash for every day in hospital, and for surgery, for up to eight members of one family.',
      'अस्पताल में हर दिन और सर्जरी के लिए नकद, एक परिवार के आठ सदस्यों तक।',
    ],
  },
  {
    id: 'tobrenn',
    sign: 'verified_user',
    colour: 'violet',
    slogan: ['Pure|protection', 'पूरी|सुरक्षा'],
    title: ['Tobrenn II', 'Tobrenn II'],
    text: [
      'Term cover from fifty lakh rupees, for ages 18 to 65.',
      'पचास लाख रुपये से टर्म कवर, 18 से 65 वर्ष की उम्र के लिए।',
    ],
  },
]

/**
 * Printed on every form, in this order, as labels with a line to write on; a change here alters
 * all forms in both languages. The pdf function starts a label at the left margin, 56, and its
 * line at 230, so a label has 174 points before it reaches over the line. Forms have no
 * paragraphs, so besides the heading these labels are all that a form says.
 */
export const formFields: readonly Both[] = [
  ['Policy number', 'पॉलिसी नंबर'],
  ['Name of the policyholder', 'पॉलिसीधारक का नाम'],
  ['Mobile number', 'मोबाइल नंबर'],
  ['Place and date', 'स्थान और दिनांक'],
  ['Signature', 'हस्ताक्षर'],
]

/** The groups of forms, with the names of those in them. */
export const forms: Record<string, readonly Both[]> = {
  'PS-ALTERATION': [
    ['Change of the mode of payment', 'भुगतान की विधि में बदलाव'],
    ['Change of address', 'पते में बदलाव'],
    ['Reduction of the policy term', 'पॉलिसी अवधि में कमी'],
  ],
  'PS-ASSIGNMENT': [
    ['Absolute assignment', 'पूर्ण समनुदेशन'],
    ['Conditional assignment to a bank', 'बैंक को सशर्त समनुदेशन'],
  ],
  'PS-REVIVALS': [
    ['Declaration of good health', 'अच्छे स्वास्थ्य की घोषणा'],
    ['Revival by instalments', 'किस्तों में पुनर्चलन'],
  ],
  'PS-LOANS': [['Application for a loan', 'ऋण के लिए आवेदन']],
  'PS-NOMINATION': [
    ['Change of the nominee', 'नामित व्यक्ति में बदलाव'],
    ['Appointee for a minor nominee', 'अवयस्क नामित व्यक्ति के लिए नियुक्त व्यक्ति'],
  ],
  'PS-SSS': [['Authorisation for deduction from salary', 'वेतन से कटौती का अधिकार पत्र']],
  IPP: [['Existence certificate of a pensioner', 'पेंशनभोगी का जीवन प्रमाणपत्र']],
  HEALTH: [['Claim for hospital cash', 'अस्पताल नकद का दावा']],
  'PS-DUPLICATE': [['Indemnity bond for a lost policy', 'खोई पॉलिसी के लिए क्षतिपूर्ति बॉन्ड']],
  MISCELLANEOUS: [['Mandate for payment by the bank', 'बैंक से भुगतान का आदेश']],
}

/**
 * Six birthday cards, then four for weddings, each in one language. Colours are matched to signs
 * by position, so both arrays must grow together: a seventh birthday sign would get no colour, and
 * its card would fail when opened. Of the birthday cards, positions 2 and 5, redeem and icecream,
 * are in Hindi; of the wedding cards, position 3. A sign may stand in both groups, as
 * local_florist does, but not twice in one, since occasion and sign make up the file name. The
 * part before the bar is printed small, the part after it large.
 */
export const greetings: { sign: string; colour: Colour; isWedding?: true; wish: string; langCode: string }[] =
  [
    ...['cake', 'celebration', 'redeem', 'local_florist', 'auto_awesome', 'icecream'].map((sign, at) => ({
      sign,
      colour: (['blue', 'red', 'green', 'violet', 'brown', 'sea'] as const)[at],
      wish: at % 3 === 2 ? 'जन्मदिन|मुबारक हो' : 'Happy|Birthday',
      langCode: at % 3 === 2 ? 'Hindi' : 'English',
    })),
    ...['favorite', 'diamond', 'local_florist', 'volunteer_activism'].map((sign, at) => ({
      sign,
      colour: (['red', 'violet', 'sea', 'brown'] as const)[at],
      isWedding: true as const,
      wish: at === 3 ? 'शादी की सालगिरह|मुबारक हो' : 'Happy|Anniversary',
      langCode: at === 3 ? 'Hindi' : 'English',
    })),
  ]

/**
 * Written in the order in which they are to be read, from the branch to the ombudsman. Readers
 * show the last item first, so marketing.ts turns a copy round, and within each language the feed
 * runs ombudsman, hours, where. Add a new entry at its place in reading order and leave the
 * turning to that step. The ids go nowhere: the feed takes only title and text, and these items
 * have no files.
 */
export const grievances: Item[] = [
  {
    id: 'where',
    title: ['Where to turn first', 'सबसे पहले कहां जाएं'],
    text: [
      'To the branch that keeps the policy. It answers within <b>14 days</b>.',
      'उस शाखा में जहां पॉलिसी है। वह <b>14 दिन</b> में जवाब देती है।',
    ],
  },
  {
    id: 'hours',
    title: ['When officers can be met', 'अधिकारियों से कब मिलें'],
    text: [
      'Every Monday from 14:30 to 16:30, without an appointment.',
      'हर सोमवार 14:30 से 16:30 तक, बिना समय लिए।',
    ],
  },
  {
    id: 'ombudsman',
    title: ['If the answer does not satisfy', 'यदि जवाब संतोषजनक न हो'],
    text: [
      'Customers may write to the insurance ombudsman within a year, free of charge.',
      'ग्राहक एक वर्ष के भीतर बीमा लोकपाल को निःशुल्क लिख सकते हैं।',
    ],
  },
]

/**
 * A single item, which marketing.ts puts into a list of one to get an entry for each language. The
 * feed gives both entries a fixed English title, so the Hindi title here appears only as the
 * heading of the Hindi PDF. The text, too, is seen only in the PDF. The file name, such as
 * grievance/policy-Hindi.pdf, is written out in marketing.ts and not made from this id, so
 * changing the id moves nothing.
 */
export const grievancePolicy: Item = {
  id: 'policy',
  title: ['Grievance Redressal Policy', 'शिकायत निवारण नीति'],
  text: [
    'Every grievance gets a number, an officer and a date for the answer. What is not solved in time goes to the next level by itself.',
    'हर शिकायत को एक नंबर, एक अधिकारी और जवाब की तारीख मिलती है। जो समय पर हल नहीं होती, वह अपने आप अगले स्तर पर जाती है।',
  ],
}

/** Lists of officers, in English for everyone. */
export const officers: Record<string, string[]> = {
  'Branch Level': [
    'Pune: Senior Branch Manager, 020 5550 0101',
    'Nagpur: Branch Manager, 0712 555 0102',
    'Kochi: Branch Manager, 0484 555 0103',
  ],
  'Divisional Level': [
    'Pune division: Manager CRM, 020 5550 0201',
    'Ernakulam division: Manager CRM, 0484 555 0202',
  ],
  'Zonal Level': [
    'Western zone: Regional Manager CRM, 022 5550 0301',
    'Southern zone: Regional Manager CRM, 044 5550 0302',
  ],
  'Central Level': ['Mumbai: Executive Director CRM, 022 5550 0401'],
}
