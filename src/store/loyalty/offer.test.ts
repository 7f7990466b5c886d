import { locationAllAPI } from '@/services/location';
import { startMemberApp } from '@/testing/startMember';
import { offerOn } from '@/utils/offers';
import { moveCart } from '../cart/moveCart';
import { quickAdd } from '../cart/operations';
import { confirmSelection } from '../cart/selection';
import { outcomeOf } from '../operation';
import { offerCards } from './cards';
import { applyLoyaltyThunk, removeOffer, setPromoCodeThunk } from './offer';
import { getAvailableLoyaltyThunk, getLoyaltyDealsThunk, getLoyaltyRewardsThunk } from './operations';

/** A member with something in the cart, who knows the offers. */
const start = async () => {
  const { dispatch, getState, control, cart, signIn } = await startMemberApp();
  const [central, north] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  if (!central || !north) throw new Error('Two restaurants are needed');
  dispatch(confirmSelection({ store: central }));
  await signIn();
  await dispatch(quickAdd({ productId: 'pro-221' }));
  await dispatch(getLoyaltyRewardsThunk());
  await dispatch(getLoyaltyDealsThunk());
  return {
    dispatch,
    control,
    north,
    cards: () => offerCards(getState().loyaltyReducer, cart().Cart),
    offer: (now?: number) => offerOn(cart().Cart, getState().loyaltyReducer.rewards, now),
    total: () => cart().Cart.total,
  };
};

test('a cart has one offer at most: a new one takes the place of the former, unless it is refused', async () => {
  const { dispatch, control, offer, total } = await start();
  const full = total();
  await dispatch(applyLoyaltyThunk(7));
  expect(offer()).toMatchObject({ kind: 'reward', points: 200, label: 'Free side', isExpired: false });
  expect(total()).toBeLessThan(full);

  const refusals = [
    [applyLoyaltyThunk(9), 'You do not have enough points for this reward.'],
    [setPromoCodeThunk('OLDCODE'), 'This code has expired.'],
  ] as const;
  for (const [operation, message] of refusals) {
    expect(await outcomeOf(dispatch(operation))).toMatchObject({ ok: false, message });
    expect(offer()?.kind).toBe('reward');
  }

  await dispatch(setPromoCodeThunk('SAVE2'));
  expect(offer()?.kind).toBe('promo');
  await dispatch(removeOffer());
  expect([offer(), total()]).toEqual([null, full]);

  // the answer is lost although the offer is on the cart
  control.answer({ method: 'PUT', path: '/reward', drop: true });
  expect(await outcomeOf(dispatch(applyLoyaltyThunk('banked')))).toMatchObject({ ok: true });
  expect(offer()?.kind).toBe('banked');
  await dispatch(removeOffer());
  expect(offer()).toBeNull();
});

test('the cart shows the deals that it takes, by the numbers under which it takes them', async () => {
  const { dispatch, control, north, cards, offer } = await start();
  const titles = () => cards().dealCard.map(({ dealTitle, badge }) => `${dealTitle} ${badge}`);
  expect(titles().slice(0, 2)).toEqual(['$1 off, last call EXPIRING_SOON', '$1.50 off, fresh in NEW']);
  expect(cards().filteredDealCard).toEqual([]);

  await dispatch(getAvailableLoyaltyThunk());
  const [first] = cards().filteredDealCard;
  expect(first).toMatchObject({ dealId: 5102, dealTitle: '$1 off, last call' });
  await dispatch(applyLoyaltyThunk(first?.dealId ?? 0));
  expect(offer()).toMatchObject({ kind: 'deal', reference: '5102', isExpired: false });
  expect(offer(Date.parse('2025-01-09T18:01:00.000Z'))?.isExpired).toBe(true);

  control.answer({ method: 'GET', path: '/rewards', status: 500, times: 2 });
  await dispatch(getAvailableLoyaltyThunk());
  await dispatch(getLoyaltyDealsThunk());
  expect(cards().filteredDealCard).toHaveLength(titles().length);
  await dispatch(moveCart(north));
  expect([offer(), cards().filteredDealCard]).toEqual([null, []]);
});
