import { Menu } from '@/config/featuresConstants';
import type { legalLinks } from '@/config/links';
import type { IconName } from '@/icons/iconName';
import type { ClickKey } from '@/services/clickNames';
import type { RouteName } from '@/types/routes';

export type Page = keyof ReturnType<typeof legalLinks>;

export interface Entry {
  id: string;
  name: ClickKey;
  icon: IconName;
  /** Shown only to these users. */
  only?: 'members' | 'groups' | 'doviks';
  /** Opens a screen, or a page of the brand's website. */
  to: { route: RouteName } | { page: Page };
}

export const entries: readonly Entry[] = [
  {
    id: Menu.ACCOUNTS,
    name: 'hamburgerMenu.yourAccount',
    icon: 'account',
    only: 'members',
    to: { route: 'QELAccountLanding' },
  },
  {
    id: Menu.GROUPORDER,
    name: 'hamburgerMenu.grouporder',
    icon: 'group-order',
    only: 'groups',
    to: { route: 'QELHost' },
  },
  // without the feedback service's form, the contact page opens
  { id: Menu.GIVEFEEDBACK, name: 'hamburgerMenu.giveFeedback', icon: 'give-feedback', to: { page: 'survey' } },
  {
    id: Menu.CATERING,
    name: 'hamburgerMenu.catering',
    icon: 'catering',
    only: 'doviks',
    to: { page: 'catering' },
  },
  { id: Menu.FAQ, name: 'hamburgerMenu.FAQ', icon: 'faqicon', to: { page: 'faq' } },
];

export const policies: readonly { name: ClickKey; page: Page }[] = [
  { name: 'hamburgerMenu.copyrightLicensing', page: 'doviksCopyRightUrl' },
  { name: 'hamburgerMenu.termsConditions', page: 'termsConditions' },
  { name: 'hamburgerMenu.privacypolicy', page: 'privacyBrandPolicy' },
  { name: 'hamburgerMenu.californiaPrivacyNotice', page: 'californiaPrivacyNotice' },
  { name: 'hamburgerMenu.doNotSellMyInfo', page: 'doNotSellMyInfo' },
  { name: 'hamburgerMenu.finincialDisclosure', page: 'finincialDisclosure' },
];
