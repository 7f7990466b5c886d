import { promotionTarget } from '@/components/menu/promotion';
import { goTo, navigateToTab } from '@/hooks/rootNavigation';
import { openInApp } from '@/platform/browser';

/** Runs the action, after a question if needed. `then` replaces it if a question was asked. */
export type Before = (go: () => void, then?: () => void) => void;

interface Reader {
  isMember: boolean;
  /** Members of a group order go to the cart. */
  isInGroup: boolean;
}

/** The action of a link on the home page; undefined if it leads nowhere. */
export const followLink = (link: string | undefined, { isMember, isInGroup }: Reader, before: Before) => {
  const target = promotionTarget(link, isMember, 'home');
  if (!link || !target) return undefined;
  const go = () => {
    if ('page' in target) void openInApp(target.page);
    else if ('categoryId' in target) goTo({ route: 'QELMenuCategory', params: target });
    else if ('route' in target) goTo(isInGroup && target.route === 'QELHost' ? { route: 'QELCart' } : target);
    else navigateToTab(target.tab, target.params);
  };
  return ordering.has(link) ? () => before(go, toMenu) : go;
};

/** Opens the menu at its first page, not at the last category. */
export const toMenu = () => navigateToTab('menu', { screen: 'QELMenu', pop: true });

/** Links that start an order. */
const ordering = new Set(['/menu', '/deals', '/rewards']);
