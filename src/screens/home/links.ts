import { promotionTarget } from '@/components/menu/promotion';
import { goTo, navigateToTab } from '@/hooks/rootNavigation';
import { openInApp } from '@/platform/browser';

/** Does what was pressed, if need be after a question; `then` takes its place once that was asked. */
export type Before = (go: () => void, then?: () => void) => void;

interface Reader {
  isMember: boolean;
  /** Takes part in a group order, whose place is the cart. */
  isInGroup: boolean;
}

/** What a press of one of the page's links does; nothing for one that leads nowhere. */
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

/** Its first page: an order does not begin in the category where the last one ended. */
export const toMenu = () => navigateToTab('menu', { screen: 'QELMenu', pop: true });

/** These lead to an order. */
const ordering = new Set(['/menu', '/deals', '/rewards']);
