import { MpinLandingPage } from './MpinLandingPage'

export const views = { 'GenerateOTP.view.main.MpinLandingPage': MpinLandingPage }
