/** The rewards programme, and what home promotes. */
export { QELCampaignPromotionalBaner } from '@/screens/home/QELCampaignPromotionalBaner';
export { QELHowItWorks } from '@/screens/programme/QELHowItWorks';
export { QELRewardsProgram } from '@/screens/programme/QELRewardsProgram';
export { QELTermsAndConditions } from '@/screens/programme/QELTermsAndConditions';
export { QELScanCamera } from '@/screens/scan/QELScanCamera';
