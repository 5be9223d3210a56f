/** The words with which the portal greets everybody, before anything else is there. */
export const greeting = {
  IN_En: {
    WELCOME: 'Welcome to QEV Agents App',
    WELCOME_ALL: 'Welcome to QEV',
    SLOGAN: 'Together, we are stronger',
  },
  IN_Hi: {
    WELCOME: 'QEV एजेंट ऐप में आपका स्वागत है',
    WELCOME_ALL: 'QEV में आपका स्वागत है',
    SLOGAN: 'साथ मिलकर हम और मज़बूत हैं',
  },
}
