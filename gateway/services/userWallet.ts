/*
 * Lists, adds and removes a member's cards and gift cards, and sets the default card.
 * `membersOnly` covers all routes, and those that change something also pass `botChecked`. Some
 * fields stay on the account and are taken out of the answers.
 */
import { Hono } from 'hono';
import type { GiftCard, PlatformCard } from '../../src/types/customer.ts';
import { notFound, pageOf } from '../accounts/savedLists.ts';
import { makeDefaultCard, removeCard, saveCard } from '../accounts/wallet.ts';
import { success } from '../answers.ts';
import { readBody } from '../body.ts';
import { type BrandEnv, botChecked, memberOf, membersOnly } from '../caller.ts';

/** With this `paymentMethod`, the call returns the cards that the ordering platform has saved. */
const PLATFORM_CARDS = 'ext1';

export const walletService = new Hono<BrandEnv>()
  .use(membersOnly)
  .get('/', (c) => {
    const { cards, platformCards } = memberOf(c);
    // Only the member's own cards are paged; the platform's are sent as a whole.
    if (c.req.query('paymentMethod') !== PLATFORM_CARDS) return success(c, pageOf(cards, c.req.query()));
    // Destructuring is what removes `declined`; the type annotation alone would not keep it out of
    // the JSON.
    return success(
      c,
      platformCards.map(({ declined, ...card }): PlatformCard => card),
    );
  })
  .post('/token', botChecked, async (c) =>
    success(c, saveCard(memberOf(c), await readBody(c), c.var.brand.clock.now())),
  )
  .put('/token/:id', botChecked, (c) => {
    makeDefaultCard(memberOf(c), c.req.param('id'));
    return success(c);
  })
  .delete('/token/:id', botChecked, (c) => {
    removeCard(memberOf(c), c.req.param('id'));
    return success(c);
  })
  .get('/giftcard', (c) =>
    success(
      c,
      memberOf(c).giftCards.map(({ number, ...card }): GiftCard => card),
    ),
  )
  .delete('/gift/:id', botChecked, (c) => {
    const account = memberOf(c);
    // `Id` is turned into a text because the path parameter is one.
    const remaining = account.giftCards.filter(({ Id }) => String(Id) !== c.req.param('id'));
    // An equal length means that no gift card had this id, so the call fails before the account is
    // changed.
    if (remaining.length === account.giftCards.length) throw notFound();
    account.giftCards = remaining;
    return success(c);
  });
