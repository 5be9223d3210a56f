/*
 * Offers the package's single landing page under its full view name.
 */
import { mpinlandingpage } from './MpinLandingPage'

export const views = { 'GenerateOTP.view.main.MpinLandingPage': mpinlandingpage }
