import { PromotionDeeplink } from '@/config/featuresConstants';
import type { HeroPromoModule, HomeModule } from '@/types/content';
import type { Destination, TabName, TabParams } from '@/types/routes';

/** Where a promotion leads. */
export type PromotionTarget =
  | { page: string }
  /** Of the menu that is shown. */
  | { categoryId: string }
  | { tab: TabName; params: TabParams }
  | Destination;

/** What the menu promotes above its list. */
export const promotionOf = (modules: readonly HomeModule[]) =>
  modules.find((module): module is HeroPromoModule => module.ui === 'heroPromoModule');

/**
 * Follows a promotion's link: "/cart", "/category/cat-101", a web page. Nothing where it leads only to the tab on which the
 * promotion stands, or a member to the sign-in.
 */
export const promotionTarget = (
  link = '',
  isMember = false,
  standsOn: TabName = 'menu',
): PromotionTarget | undefined => {
  if (link.startsWith('https:')) return { page: link };
  const [screen = '', categoryId = ''] = link.replace('/', '').split('/');
  const word = screen.toLowerCase();
  if (word === PromotionDeeplink.Category) return { categoryId };
  const target = forAll.get(word) ?? (isMember ? undefined : forGuests.get(word)?.(standsOn));
  if (!target) return undefined;
  const name = 'tab' in target ? target.tab : target.route;
  return name === standsOn ? undefined : target;
};

type Inside = Exclude<PromotionTarget, { page: string } | { categoryId: string }>;

const cart = { route: 'QELCart' } as const;
const deals = { tab: 'rewards', params: { todeals: 'deals' } } as const;

const forAll = new Map<string, Inside>([
  [PromotionDeeplink.Cart, cart],
  [PromotionDeeplink.Checkout, cart],
  [PromotionDeeplink.Menu, { tab: 'menu', params: {} }],
  ['deals', deals],
  ['viewdeals', deals],
  ['rewards', { tab: 'rewards', params: { todeals: 'rewards' } }],
  ['group-order', { route: 'QELHost' }],
  [PromotionDeeplink.Profile, { route: 'QELAccountLanding' }],
]);

/** Whoever comes in is back where they were. */
const forGuests = new Map<string, (tab: TabName) => Inside>([
  [PromotionDeeplink.SignIn, (tab) => ({ route: 'QELSignIn', params: { returnTo: { tab } } })],
  [PromotionDeeplink.SignUp, (tab) => ({ route: 'QELSignUp', params: { returnTo: { tab } } })],
]);
