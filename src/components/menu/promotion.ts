import { isBuilt } from '@/hooks/rootNavigation';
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
 * Follows a promotion's link: "/cart", "/category/cat-101", a web page. Nothing where it leads only to the menu itself, or
 * a member to the sign-in.
 */
export const promotionTarget = (link = '', isMember = false): PromotionTarget | undefined => {
  if (link.startsWith('https:')) return { page: link };
  const [, word = '', categoryId = ''] = link.split('/');
  const words = isMember ? forAll : forGuests;
  const target = word.toLowerCase() === 'category' ? { categoryId } : words.get(word.toLowerCase());
  const name = target && ('tab' in target ? target.tab : 'route' in target ? target.route : undefined);
  return name && !isBuilt(name) ? undefined : target;
};

const cart = { route: 'QELCart' } as const;
const deals = { tab: 'rewards', params: { todeals: 'deals' } } as const;

const forAll = new Map<string, PromotionTarget>([
  ['cart', cart],
  ['checkout', cart],
  ['deals', deals],
  ['viewdeals', deals],
  ['profile', { route: 'QELAccountLanding' }],
]);

const back = { returnTo: { tab: 'menu' } } as const;

const forGuests = new Map<string, PromotionTarget>([
  ...forAll,
  ['signin', { route: 'QELSignIn', params: back }],
  ['signup', { route: 'QELSignUp', params: back }],
]);
