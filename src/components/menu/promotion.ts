import { PromotionDeeplink } from '@/config/featuresConstants';
import type { HeroPromoModule, HomeModule } from '@/types/content';
import type { Destination, TabName, TabParams } from '@/types/routes';

export type PromotionTarget =
  | { page: string }
  /** A category of the current menu. */
  | { categoryId: string }
  | { tab: TabName; params: TabParams }
  | Destination;

/** The promotion above the menu. */
export const findMenuPromotion = (modules: readonly HomeModule[]) =>
  modules.find((module): module is HeroPromoModule => module.ui === 'heroPromoModule');

const partsOf = (link: string) => {
  const [screen = '', id] = link.replace('/', '').split('/');
  return [screen.toLowerCase(), id] as const;
};

/** Members have no use for a promotion with this link: it asks to sign up or in. */
export const isPromotionForGuests = (link = '') => targetsForGuests.has(partsOf(link)[0]);

/**
 * Finds the target of a promotion's link: "/cart", "/category/cat-101", a web page. Undefined if it leads only to the
 * tab that shows it, or a member to the sign-in.
 */
export const findPromotionTarget = (
  link = '',
  isMember = false,
  currentTab: TabName = 'menu',
): PromotionTarget | undefined => {
  if (link.startsWith('https:')) return { page: link };
  const [word, categoryId = ''] = partsOf(link);
  if (word === PromotionDeeplink.Category) return { categoryId };
  const target = targetsForAll.get(word) ?? (isMember ? undefined : targetsForGuests.get(word)?.(currentTab));
  if (!target) return undefined;
  const name = 'tab' in target ? target.tab : target.route;
  return name === currentTab ? undefined : target;
};

type AppTarget = Exclude<PromotionTarget, { page: string } | { categoryId: string }>;

const cart = { route: 'QELCart' } as const;
const deals = { tab: 'rewards', params: { todeals: 'deals' } } as const;

const targetsForAll = new Map<string, AppTarget>([
  [PromotionDeeplink.Cart, cart],
  [PromotionDeeplink.Checkout, cart],
  [PromotionDeeplink.Menu, { tab: 'menu', params: {} }],
  ['deals', deals],
  ['viewdeals', deals],
  ['rewards', { tab: 'rewards', params: { todeals: 'rewards' } }],
  ['group-order', { route: 'QELHost' }],
  [PromotionDeeplink.Profile, { route: 'QELAccountLanding' }],
]);

/** After signing in the user returns to the current tab. */
const targetsForGuests = new Map<string, (tab: TabName) => AppTarget>([
  [PromotionDeeplink.SignIn, (tab) => ({ route: 'QELSignIn', params: { returnTo: { tab } } })],
  [PromotionDeeplink.SignUp, (tab) => ({ route: 'QELSignUp', params: { returnTo: { tab } } })],
]);
