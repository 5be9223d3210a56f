const IN_En = {
  TITLE: 'QEV Agents App',
  WELCOME: 'Welcome, ',
  LAST_SIGN_IN: 'Last sign-in: ',
  SIGN_OUT: 'Sign out',
  DISABLE_MPIN: 'Disable MPIN',
  HELP: 'Help',
  HELP_ABOUT: 'Please write to ',
  DASHBOARD: 'My Business',
  DASHBOARD_ABOUT: 'Targets, portfolio, commission and claims',
}

const IN_Hi: typeof IN_En = {
  TITLE: 'QEV एजेंट ऐप',
  WELCOME: 'स्वागत है, ',
  LAST_SIGN_IN: 'पिछला साइन-इन: ',
  SIGN_OUT: 'साइन आउट',
  DISABLE_MPIN: 'एमपीआईएन अक्षम करें',
  HELP: 'सहायता',
  HELP_ABOUT: 'कृपया यहां लिखें: ',
  DASHBOARD: 'मेरा व्यवसाय',
  DASHBOARD_ABOUT: 'लक्ष्य, पोर्टफोलियो, कमीशन और दावे',
}

export const agentlandinglocale = { IN_En, IN_Hi }
