import type { TextKey } from '@/i18n/translate';

interface Page {
  picture: 'welcome' | 'rewards' | 'ordering';
  title: TextKey;
  /** The benefits, each with an explanation. */
  points?: readonly (readonly [lead: TextKey, more: TextKey])[];
  text?: TextKey;
  smallPrint?: TextKey;
}

/** The pages of the tour. The new loyalty programme has its own texts. */
export const pages = (hasNewLoyalty: boolean): readonly [Page, Page, Page] => [
  {
    picture: 'welcome',
    title: 'onboarding.welcomeToDoviks',
    points: [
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
