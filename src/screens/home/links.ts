import { findPromotionTarget } from '@/components/menu/promotion';
import { goTo, navigateToTab } from '@/hooks/rootNavigation';
import { openInApp } from '@/platform/browser';

/** Runs the action, after a question if needed. `then` replaces it if a question was asked. */
export type ConfirmFirst = (go: () => void, then?: () => void) => void;

interface LinkUser {
  isMember: boolean;
  /** Members of a group order go to the cart. */
  isInGroup: boolean;
}

/** The action of a link on the home page; undefined if it leads nowhere. */
export const linkAction = (link: string | undefined, { isMember, isInGroup }: LinkUser, confirmFirst: ConfirmFirst) => {
  const target = findPromotionTarget(link, isMember, 'home');
  if (!link || !target) return undefined;
  const open = () => {
    if ('page' in target) void openInApp(target.page);
    else if ('categoryId' in target) goTo({ route: 'QELMenuCategory', params: target });
    else if ('route' in target) goTo(isInGroup && target.route === 'QELHost' ? { route: 'QELCart' } : target);
    else navigateToTab(target.tab, target.params);
  };
  return orderLinks.has(link) ? () => confirmFirst(open, openMenu) : open;
};

/** Opens the menu at its first page, not at the last category. */
export const openMenu = () => navigateToTab('menu', { screen: 'QELMenu', pop: true });

/** Links that start an order. */
const orderLinks = new Set(['/menu', '/deals', '/rewards']);
