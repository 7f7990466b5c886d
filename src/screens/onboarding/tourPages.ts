import type { TextKey } from '@/i18n/translate';

interface TourPage {
  picture: 'welcome' | 'rewards' | 'ordering';
  title: TextKey;
  benefits?: readonly (readonly [benefit: TextKey, explanation: TextKey])[];
  text?: TextKey;
  smallPrint?: TextKey;
}

export const tourPages = (hasNewLoyalty: boolean): readonly [TourPage, TourPage, TourPage] => [
  {
    picture: 'welcome',
    title: 'onboarding.welcomeToDoviks',
    benefits: [
      [hasNewLoyalty ? 'onboarding.obEarnPointsNL' : 'onboarding.obEarnPoints', 'onboarding.obPoints'],
      ['onboarding.redeemPoints', 'onboarding.redeem'],
      ['onboarding.exclusivePerks', 'onboarding.exclusive'],
    ],
  },
  {
    picture: 'rewards',
    title: 'onboarding.membership',
    text: 'onboarding.membershipText',
    smallPrint: 'onboarding.taxesApply',
  },
  { picture: 'ordering', title: 'onboarding.mobileOrdering', text: 'onboarding.mobileText' },
];
