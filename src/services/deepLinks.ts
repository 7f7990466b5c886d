import type { Destination, TabParams } from '@/types/routes';

/** Where a link leads: a screen or a tab. */
export type LinkTarget = Destination | { tab: 'home' | 'menu' | 'rewards'; params?: TabParams };

/**
 * Finds the target of a link such as "diravedovuvoz://pdp/pro-101"; the scheme is optional. Unknown links lead to home.
 */
export const linkTarget = (link: string, isMember: boolean): LinkTarget => {
  const [, groupOrderId] = INVITATION.exec(link) ?? [];
  if (groupOrderId) return { route: 'QELMember', params: { groupOrderId } };
  const [, name = '', id = ''] = APP_LINK.exec(link) ?? [];
  return targets.get(name)?.(id, isMember) ?? { tab: 'home' };
};

/** The web address of a group order's invitation. */
const INVITATION = /\/group-order\/([\w-]+)\/join\/?(?:[?#]|$)/;

/** A word and an optional id. The id becomes part of a request's address, so only these characters are allowed. */
const APP_LINK = /^(?:diravedovuvoz:\/\/)?([a-zA-Z]+)(?:\/([\w-]+))?\/?(?:[?#]|$)/;

const targets = new Map<string, (id: string, isMember: boolean) => LinkTarget | undefined>([
  ['cart', () => ({ route: 'QELCart' })],
  ['QELCart', () => ({ route: 'QELCart' })],
  ['checkout', () => ({ route: 'QELCheckout' })],
  ['menu', () => ({ tab: 'menu' })],
  ['category', (id) => (id ? { route: 'QELMenuCategory', params: { categoryId: id } } : undefined)],
  ['pdp', (id) => (id ? { route: 'QELProductDetails', params: { productId: id } } : undefined)],
  ['rewards', () => ({ tab: 'rewards' })],
  ['deal', () => ({ tab: 'rewards', params: { todeals: 'deals' } })],
  ['signin', (_, isMember) => (isMember ? undefined : { route: 'QELSignIn' })],
  ['signup', (_, isMember) => (isMember ? undefined : { route: 'QELSignUp' })],
  [
    'profile',
    (_, isMember) =>
      isMember
        ? { route: 'QELPersonalInfo' }
        : { route: 'QELSignIn', params: { returnTo: { route: 'QELPersonalInfo' } } },
  ],
]);
