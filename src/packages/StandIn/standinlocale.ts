const IN_En = {
  MISSING: 'This area is not part of this portal yet.',
  areas: {
    AgentGrievance: 'Grievances',
    Collections: 'Collections',
    EAPP: 'Application Form',
    MerchantLanding: 'Merchant',
    PortalFeedback: 'Portal Feedback',
    QEVBasicServices: 'Basic Services',
    ServiceRegistration: 'Service Registration',
  },
}

const IN_Hi: typeof IN_En = {
  MISSING: 'यह क्षेत्र अभी इस पोर्टल का हिस्सा नहीं है।',
  areas: {
    AgentGrievance: 'शिकायतें',
    Collections: 'संग्रह',
    EAPP: 'आवेदन पत्र',
    MerchantLanding: 'मर्चेंट',
    PortalFeedback: 'पोर्टल फ़ीडबैक',
    QEVBasicServices: 'मूल सेवाएं',
    ServiceRegistration: 'सेवा पंजीकरण',
  },
}

export const standinlocale = { IN_En, IN_Hi }
