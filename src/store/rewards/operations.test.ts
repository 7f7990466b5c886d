/*
 * Runs receipts, the points balance and promo codes through a started member app, where scripted
 * answers stand in for failures. The balance carries over from one step to the next.
 */
import { startMemberApp } from '@/testing/startMember';
import { getLoyaltyReedemableThunk } from '../loyalty/operations';
import { applyPromoCodeThunk, getRewardsDetails } from './operations';
import { getReceiptPoints } from './receipt';

test('receipts add points, codes unlock deals, and each refusal has its message', async () => {
  const { dispatch, getState, control, signIn } = await startMemberApp();
  await signIn();
  const points = async () => {
    // The outcome is ignored on purpose: the test reads what the reducer made of it.
    await dispatch(getRewardsDetails());
    return getState().rewardReducer.points?.available;
  };
  const scan = (code: string) => dispatch(getReceiptPoints(code, true));
  expect(await points()).toBe(1250);
  expect(await scan('1000000001')).toEqual({ ok: true, value: 25 });
  expect(await scan('1000000003')).toMatchObject({ message: 'This receipt is too old to be accepted' });
  // Only the accepted receipt counts: 1250 + 25 = 1275.
  expect(await points()).toBe(1275);
  control.answer({ method: 'GET', path: 'rewards/balance', status: 500 });
  // A failed load clears the points instead of leaving 1275 on display.
  expect(await points()).toBeUndefined();

  expect(await dispatch(applyPromoCodeThunk('WRONG'))).toMatchObject({ code: '422', message: 'Wrong code' });
  await dispatch(applyPromoCodeThunk('UNLOCK1'));
  expect(getState().loyaltyReducer.deals).toContainEqual(expect.objectContaining({ id: 106 }));
  expect(await getLoyaltyReedemableThunk(106, 'deals')).toEqual({ ok: true, value: expect.stringMatching(/^\d{10}$/) });
});
