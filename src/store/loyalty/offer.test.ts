/*
 * Runs the offer operations against the test gateway and checks that the cart on the phone agrees
 * with the one the service keeps. The start helper signs a member in, fills the cart and loads
 * rewards and deals. Its cards, offer and total read the state anew at each call, so a test can
 * compare values before and after a step. The tests go from replacing and refusing offers, through
 * matching deals to the cart, to a long mixed run with lost answers.
 */
import { cartAPI } from '@/services/cart';
import { locationAllAPI } from '@/services/location';
import { qelLoyaltyAPI } from '@/services/rewards';
import { startMemberApp } from '@/testing/startMember';
import { appliedOffer } from '@/utils/offers';
import { addDishToCart, changeQuantityBy } from '../cart/operations';
import { setConfirmedSetup } from '../cart/selection';
import { moveCartToRestaurant } from '../cart/setUpOrder';
import { fetchCart } from '../cart/steps/fetchCart';
import { rewardAndDealCards } from './cards';
import { applyLoyaltyThunk, removeOffer, setPromoCodeThunk } from './offer';
import { getAvailableLoyaltyThunk, getLoyaltyDealsThunk, getLoyaltyRewardsThunk } from './operations';

/** A member with a dish in the cart and the offers loaded. */
const start = async () => {
  const { dispatch, getState, control, cart, signIn } = await startMemberApp({ hasFullAnswers: true });
  const [central, north] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  if (!central || !north) throw new Error('Two restaurants are needed');
  dispatch(setConfirmedSetup({ store: central }));
  await signIn();
  // The offers need a cart: without a cartId getAvailableLoyaltyThunk is refused, and
  // applyLoyaltyThunk gets the membership number from it when no offers are loaded.
  await dispatch(addDishToCart({ productId: 'pro-221' }));
  await dispatch(getLoyaltyRewardsThunk());
  await dispatch(getLoyaltyDealsThunk());
  return {
    dispatch,
    control,
    north,
    cards: () => rewardAndDealCards(getState().loyaltyReducer, cart().Cart),
    // Expiry is judged at the time passed in, so a test can look at the same cart later.
    offer: (now?: number) => appliedOffer(cart().Cart, getState().loyaltyReducer.rewards, now),
    total: () => cart().Cart.total,
    cart,
  };
};

test('a cart has one offer: a new one replaces it, unless the new one is refused', async () => {
  const { dispatch, control, offer, total, cart } = await start();
  // The price without an offer, which has to return exactly once the offer is removed.
  const full = total();
  await dispatch(applyLoyaltyThunk(7));
  expect(offer()).toMatchObject({ kind: 'reward', points: 200, label: 'Free side', isExpired: false });
  expect(total()).toBeLessThan(full);

  const refusals = [
    [applyLoyaltyThunk(9), 'You do not have enough points for this reward.'],
    [setPromoCodeThunk('OLDCODE'), 'This code has expired.'],
  ] as const;
  // Both attempts meet a cart that already carries reward 7, which must survive each refusal.
  for (const [operation, message] of refusals) {
    expect(await dispatch(operation)).toMatchObject({ ok: false, message });
    expect(offer()?.kind).toBe('reward');
  }

  await dispatch(setPromoCodeThunk('SAVE2'));
  expect(offer()?.kind).toBe('promo');
  await dispatch(removeOffer());
  expect([offer(), total()]).toEqual([null, full]);

  // the answer is lost although the offer is on the cart
  control.answer({ method: 'PUT', path: '/reward', drop: true });
  // Still a success, because what counts is the offer found on the cart and not the answer to the
  // request.
  expect(await dispatch(applyLoyaltyThunk('banked'))).toMatchObject({ ok: true });
  expect(offer()?.kind).toBe('banked');
  // on another phone the member has chosen another one
  const { cartId, locationId, appliedrewards } = cart().Cart;
  // This goes to the service directly and bypasses the store, so the phone still shows the banked
  // dollars.
  await qelLoyaltyAPI.applyLoyalty(cartId, locationId, 7, appliedrewards[0]?.membershipid ?? 0);
  // changeOffer finds a different offer on the current cart than the phone showed and refuses. The
  // phone then shows the reward, so the second removal replaces what is really there and goes
  // through.
  expect(await dispatch(removeOffer())).toMatchObject({ ok: false });
  expect(offer()?.kind).toBe('reward');
  await dispatch(removeOffer());
  expect(offer()).toBeNull();
  // there the cart has been emptied
  await cartAPI.removeProduct(cartId, cart().products[0]?.id ?? 0, locationId);
  // Neither cart has an offer now, but addOffer also compares whether the subtotal is above 0. The
  // phone still shows a dish and the service has none, so true meets false and the request is
  // refused.
  expect(await dispatch(applyLoyaltyThunk(7))).toMatchObject({ ok: false });
  expect(offer()).toBeNull();
});

test('the cart shows the deals that fit it, with the numbers it accepts', async () => {
  const { dispatch, control, north, cards, offer, cart } = await start();
  const titles = () => cards().dealCard.map(({ dealTitle, badge }) => `${dealTitle} ${badge}`);
  expect(titles().slice(0, 2)).toEqual(['$1 off, last call EXPIRING_SOON', '$1.50 off, fresh in NEW']);
  // The deals are loaded, but no offers for this cart yet, so nothing can be matched.
  expect(cards().filteredDealCard).toEqual([]);

  await dispatch(getAvailableLoyaltyThunk());
  const [first] = cards().filteredDealCard;
  // The card carries the cart's reference here, which is also what the applied offer reports
  // below.
  expect(first).toMatchObject({ dealId: 5102, dealTitle: '$1 off, last call' });
  await dispatch(applyLoyaltyThunk(first?.dealId ?? 0));
  expect(offer()).toMatchObject({ kind: 'deal', reference: '5102', isExpired: false });
  expect(offer(Date.parse('2025-01-09T18:01:00.000Z'))?.isExpired).toBe(true);
  const endless = cart().Cart.appliedrewards.map((applied) => ({ ...applied, expirationdate: '' }));
  expect(appliedOffer({ appliedrewards: endless, promotion: [] }, [])?.isExpired).toBe(false);

  // One failure for each of the two reloads that follow. The lists loaded before must outlive
  // them.
  control.answer({ method: 'GET', path: '/rewards', status: 500, times: 2 });
  await dispatch(getAvailableLoyaltyThunk());
  await dispatch(getLoyaltyDealsThunk());
  expect(cards().filteredDealCard).toHaveLength(titles().length);
  // The loaded offers belong to the old restaurant and no longer match the cart's ids, which
  // empties the filtered cards.
  await dispatch(moveCartToRestaurant(north));
  expect([offer(), cards().filteredDealCard]).toEqual([null, []]);
});

test('offer and price match the service’s, whichever answers are lost', async () => {
  const { dispatch, control, offer, total, cart } = await start();
  // the same sequence in each run
  let seed = 7;
  const pick = <T>(choices: readonly T[]): T | undefined => {
    // Each seed is the previous one times 48271, modulo 2147483647. The products stay far below
    // the largest exact integer. The first seed is 7 * 48271 = 337897, and 337897 % 4 is 1, so the
    // first round picks the second entry and loses nothing.
    seed = (seed * 48_271) % 2_147_483_647;
    return choices[seed % choices.length];
  };
  const lineId = cart().products[0]?.id ?? 0;
  const steps = [
    ['apply 7', () => dispatch(applyLoyaltyThunk(7))],
    ['apply 8', () => dispatch(applyLoyaltyThunk(8))],
    ['apply 5102', () => dispatch(applyLoyaltyThunk(5102))],
    ['apply 9, too dear', () => dispatch(applyLoyaltyThunk(9))],
    ['code', () => dispatch(setPromoCodeThunk('SAVE2'))],
    ['wrong code', () => dispatch(setPromoCodeThunk('OLDCODE'))],
    ['remove', () => dispatch(removeOffer())],
    ['plus', () => dispatch(changeQuantityBy({ lineId, by: 1 }))],
    ['minus', () => dispatch(changeQuantityBy({ lineId, by: -1 }))],
  ] as const;
  const done: string[] = [];
  for (let count = 0; count < 60; count += 1) {
    // two presses at a time; some answers are lost, some requests never arrive
    const lost = pick(['', '', 'drop', 'fail']);
    const method = pick(['PUT', 'DELETE']) ?? 'PUT';
    // With 'drop' the service has acted and only its answer is lost; with 'fail' the request has
    // no effect. The phone has to end up right in both cases without knowing which one happened.
    if (lost) control.answer({ method, path: '/cart/', ...(lost === 'drop' ? { drop: true } : { status: 502 }) });
    const pressed = [pick(steps), pick(steps)];
    done.push(`${pressed.map((step) => step?.[0]).join(' + ')} ${lost && `${lost} ${method}`}`);
    // The second press does not wait for the first, so the operations must take turns by
    // themselves. A rejection from either would end the test, so refusals have to come back as
    // outcomes.
    await Promise.all(pressed.map((step) => step?.[1]()));
    // Read from the service once both presses have settled, as the measure for what the phone
    // shows.
    const kept = (await fetchCart(cart().Cart.locationId))?.data;
    // The description of the round stands on both sides and so cannot differ; it makes a mismatch
    // name the steps that led to it.
    expect([offer()?.reference, total(), done.at(-1)]).toEqual([
      kept?.appliedrewards[0]?.reference,
      kept?.total,
      done.at(-1),
    ]);
  }
  // Guards the mix itself: more than 30 of the 60 rounds must differ, or the run would prove
  // little.
  expect(new Set(done).size).toBeGreaterThan(30);
});
