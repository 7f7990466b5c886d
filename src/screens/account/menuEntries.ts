/*
 * Holds the tables from which the account menu is drawn, in the order of the rows. An entry leads
 * to a screen or a web page and may be limited to some users, while a policy is just a text and a
 * page. The types tie both tables to the app's routes, links and click names.
 */
import { Menu } from '@/config/featuresConstants';
import type { legalLinks } from '@/config/links';
import type { IconName } from '@/icons/iconName';
import type { ClickKey } from '@/services/clickNames';
import type { RouteName } from '@/types/routes';

export type WebPage = keyof ReturnType<typeof legalLinks>;

export interface AccountMenuEntry {
  /**
   * Serves as the row's React key, so it must be unique, and picks out the feedback entry when
   * pressed.
   */
  id: string;
  /**
   * Gives the row's title, its test id and the name of the reported click, so changing it affects
   * all three.
   */
  name: ClickKey;
  icon: IconName;
  /** Shown only to these users. */
  only?: 'members' | 'groups' | 'doviks';
  /** Opens a screen, or a page of the brand's website. */
  target: { route: RouteName } | { page: WebPage };
}

export const entries: readonly AccountMenuEntry[] = [
  {
    id: Menu.ACCOUNTS,
    name: 'hamburgerMenu.yourAccount',
    icon: 'account',
    only: 'members',
    target: { route: 'QELAccountLanding' },
  },
  {
    id: Menu.GROUPORDER,
    name: 'hamburgerMenu.grouporder',
    icon: 'group-order',
    only: 'groups',
    target: { route: 'QELHost' },
  },
  // without the feedback service's form, the contact page opens
  { id: Menu.GIVEFEEDBACK, name: 'hamburgerMenu.giveFeedback', icon: 'give-feedback', target: { page: 'survey' } },
  {
    id: Menu.CATERING,
    name: 'hamburgerMenu.catering',
    icon: 'catering',
    only: 'doviks',
    target: { page: 'catering' },
  },
  { id: Menu.FAQ, name: 'hamburgerMenu.FAQ', icon: 'faqicon', target: { page: 'faq' } },
];

/**
 * There is no only here: the menu lists each policy for guests and members alike.
 */
export const policies: readonly { name: ClickKey; page: WebPage }[] = [
  { name: 'hamburgerMenu.copyrightLicensing', page: 'doviksCopyRightUrl' },
  { name: 'hamburgerMenu.termsConditions', page: 'termsConditions' },
  { name: 'hamburgerMenu.privacypolicy', page: 'privacyBrandPolicy' },
  { name: 'hamburgerMenu.californiaPrivacyNotice', page: 'californiaPrivacyNotice' },
  { name: 'hamburgerMenu.doNotSellMyInfo', page: 'doNotSellMyInfo' },
  { name: 'hamburgerMenu.finincialDisclosure', page: 'finincialDisclosure' },
];
