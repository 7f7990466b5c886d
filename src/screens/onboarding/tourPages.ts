import type { TextKey } from '@/i18n/translate';

interface TourPage {
  picture: 'welcome' | 'rewards' | 'ordering';
  title: TextKey;
  /** The benefits, each with an explanation. */
  benefits?: readonly (readonly [benefit: TextKey, explanation: TextKey])[];
  text?: TextKey;
  smallPrint?: TextKey;
}

/** The pages of the tour. The new loyalty programme has its own texts. */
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
