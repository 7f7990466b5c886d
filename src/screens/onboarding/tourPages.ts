/*
 * Supplies the content of the three tour pages as translation keys, picture names and test IDs,
 * which QELOnboarding translates and renders by step. The loyalty flag changes one text only, the
 * first benefit on the first page.
 */
import type { TextKey } from '@/i18n/translate';
import { tID } from '@/utils/testId';

interface TourPage {
  picture: 'welcome' | 'rewards' | 'ordering';
  title: TextKey;
  /**
   * The key of the benefit also serves as its React key, so it has to be unique within a page.
   */
  benefits?: readonly (readonly [benefit: TextKey, explanation: TextKey, testID: string])[];
  text?: TextKey;
  smallPrint?: TextKey;
  testIDs: {
    title: string;
    text?: string;
    smallPrint?: string;
  };
}

/**
 * The tuple type fixes the length at three, in line with the steps 0 to 2; another page needs
 * changes in both places.
 */
export const tourPages = (hasNewLoyalty: boolean): readonly [TourPage, TourPage, TourPage] => [
  {
    picture: 'welcome',
    title: 'onboarding.welcomeToDoviks',
    benefits: [
      [
        hasNewLoyalty ? 'onboarding.obEarnPointsNL' : 'onboarding.obEarnPoints',
        'onboarding.obPoints',
        tID('qelobfirst/obearn-points'),
      ],
      ['onboarding.redeemPoints', 'onboarding.redeem', tID('qelobfirst/redeem-points')],
      ['onboarding.exclusivePerks', 'onboarding.exclusive', tID('qelobfirst/exclusive-perks')],
    ],
    testIDs: { title: tID('qelobfirst/welcome-To-Doviks') },
  },
  {
    picture: 'rewards',
    title: 'onboarding.membership',
    text: 'onboarding.membershipText',
    smallPrint: 'onboarding.taxesApply',
    testIDs: {
      title: tID('qelobsecond/member-ship'),
      text: tID('qelobsecond/membership-Text'),
      smallPrint: tID('qelobsecond/taxes-Apply'),
    },
  },
  {
    picture: 'ordering',
    title: 'onboarding.mobileOrdering',
    text: 'onboarding.mobileText',
    testIDs: { title: tID('qelobthird/mobile-Ordering'), text: tID('qelobthird/mobile-text') },
  },
];
