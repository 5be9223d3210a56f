// biome-ignore-all format: one line a text
import type { LocaleTable } from '#core/texts/locale'

/**
 * The English table also sets the type that the Hindi one must match. Some texts are beginnings to
 * which callers join a value, so their closing spaces and dashes count: `NO_WAY` with the code
 * NOT_FOUND reads "Directions request failed due to NOT_FOUND". `YOUR_POSITION` is more than a
 * label: `OfficeDirections` writes it into the start field and compares the field with it later,
 * to tell the device's position from an entered place.
 */
const IN_En = {
  ID_DASHBOARD_LEFTMENU_OFFICELOCATOR: 'Office Locator',
  ID_SELECT_OFFICE_TYPE: 'Select the type of Office',
  ID_SEARCH_PINCODE_CITY: 'Search by Pin code or City',
  ID_DOCTOR_LOCATOR: 'Doctor Locator',
  ID_SEARCH_TEXT: 'Search by Pin code or State or City',
  ID_SEARCH: 'Search',

  AGENT_LOCATOR: 'Agent Locator',
  SEARCH_PINCODE: 'Search by pincode',
  SUBCODE: 'Subcode',
  ME_CODE: 'ME Code',
  CALL: 'Call',

  NO_CRITERIA: 'Enter Search Criteria',
  NO_OFFICES: 'No records available.',
  LIST: 'List',
  MAP: 'Map',
  BRANCH_TYPE: 'Branch Type - ',
  BRANCH_CODE: 'Branch Code - ',
  GET_DIRECTION: 'Get Direction',
  CLOSE: 'Close',
  NO_MAP: 'Network is slow, please try again later',
  WITHOUT_MAP: 'There is no map here. Found offices are in the list.',

  FROM: 'From',
  TO: 'To',
  YOUR_POSITION: 'Your position',
  LOCATING: 'Finding your position…',
  START: 'Where do you start?',
  NO_POSITION: 'Your position is not known. Enter a place to start from.',
  UNKNOWN_PLACE: 'This place was not found.',
  NO_WAY: 'Directions request failed due to ',

  types: {
    'Branch Office': 'Branch Office',
    'Satellite Office': 'Satellite Office',
    'SSS Unit': 'SSS Unit',
    'Customer Zone': 'Customer Zone',
    'Divisional Office': 'Divisional Office',
    'Zonal Office': 'Zonal Office',
    'Group Schemes Unit': 'Group Schemes Unit',
    All: 'All',
  } as Record<string, string>,
}

/**
 * `typeof IN_En` makes a missing or misspelt text a compile error. That check doesn't reach into
 * `types`, which is cast to a plain string record: an office type added in English but forgotten
 * here would still compile. The keys of `types` stay in English, since they are what is looked up;
 * only the values are translated.
 */
const IN_Hi: typeof IN_En = {
  ID_DASHBOARD_LEFTMENU_OFFICELOCATOR: 'कार्यालय खोजें',
  ID_SELECT_OFFICE_TYPE: 'कार्यालय का प्रकार चुनें',
  ID_SEARCH_PINCODE_CITY: 'पिन कोड या शहर से खोजें',
  ID_DOCTOR_LOCATOR: 'डॉक्टर खोजें',
  ID_SEARCH_TEXT: 'पिन कोड या राज्य या शहर से खोजें',
  ID_SEARCH: 'खोजें',

  AGENT_LOCATOR: 'एजेंट खोजें',
  SEARCH_PINCODE: 'पिन कोड से खोजें',
  SUBCODE: 'सबकोड',
  ME_CODE: 'एमई कोड',
  CALL: 'कॉल करें',

  NO_CRITERIA: 'बताएं कि क्या खोजना है',
  NO_OFFICES: 'कोई रिकॉर्ड उपलब्ध नहीं है।',
  LIST: 'सूची',
  MAP: 'नक्शा',
  BRANCH_TYPE: 'शाखा का प्रकार - ',
  BRANCH_CODE: 'शाखा कोड - ',
  GET_DIRECTION: 'रास्ता देखें',
  CLOSE: 'बंद करें',
  NO_MAP: 'नेटवर्क धीमा है, कृपया बाद में फिर से प्रयास करें',
  WITHOUT_MAP: 'यहां नक्शा नहीं है। मिले हुए कार्यालय सूची में हैं।',

  FROM: 'कहां से',
  TO: 'कहां तक',
  YOUR_POSITION: 'आपका स्थान',
  LOCATING: 'आपका स्थान खोजा जा रहा है…',
  START: 'आप कहां से चलेंगे?',
  NO_POSITION: 'आपका स्थान पता नहीं चला। वह जगह लिखें जहां से चलना है।',
  UNKNOWN_PLACE: 'यह जगह नहीं मिली।',
  NO_WAY: 'रास्ता नहीं मिल सका। कारण: ',

  types: {
    'Branch Office': 'शाखा कार्यालय',
    'Satellite Office': 'सैटेलाइट कार्यालय',
    'SSS Unit': 'एसएसएस यूनिट',
    'Customer Zone': 'ग्राहक केंद्र',
    'Divisional Office': 'मंडल कार्यालय',
    'Zonal Office': 'क्षेत्रीय कार्यालय',
    'Group Schemes Unit': 'समूह योजना यूनिट',
    All: 'सभी',
  },
}

/**
 * `satisfies` checks the tables without widening their own type.
 */
export const LocatorLocale = { IN_En, IN_Hi } satisfies LocaleTable<typeof IN_En>
