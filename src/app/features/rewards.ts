/** The rewards programme, the code for the till, and promotions of the home page. */
export { QELCampaignPromotionalBaner } from '@/screens/home/QELCampaignPromotionalBaner';
export { QELHowItWorks } from '@/screens/programme/QELHowItWorks';
export { QELRewardsProgram } from '@/screens/programme/QELRewardsProgram';
export { QELTermsAndConditions } from '@/screens/programme/QELTermsAndConditions';
export { QELLoyalty } from '@/screens/rewards/QELLoyalty';
export { MemberCode } from '@/screens/scan/MemberCode';
export { QELScan } from '@/screens/scan/QELScan';
export { QELScanCamera } from '@/screens/scan/QELScanCamera';
