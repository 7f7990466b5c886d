/*
 * Drives the deals panel as a signed-in member with one dish in the cart and follows the cart's
 * applied reward after each press. The saved dollars go on first, a second deal is declined and
 * then accepted, and that deal is removed before a promo code takes its turn. Each step starts
 * from the cart the previous one left, so the order matters.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { ToastOptions } from '@/components/QELToastMessage';
import { locationAllAPI } from '@/services/location';
import { addDishToCart } from '@/store/cart/operations';
import { setConfirmedSetup } from '@/store/cart/selection';
import { setPromoCodeThunk } from '@/store/loyalty/offer';
import { startMemberApp } from '@/testing/startMember';
import { QELAvailableDeals } from './QELAvailableDeals';

test('a cart takes one deal at a time; another one replaces it only after the user agrees', async () => {
  const { dispatch, signIn, show, cart } = await startMemberApp();
  const [store] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  if (!store) throw new Error('A restaurant is needed');
  dispatch(setConfirmedSetup({ store }));
  await signIn();
  await dispatch(addDishToCart({ productId: 'pro-221' }));
  const showToast = jest.fn<void, [ToastOptions]>();
  await show(<QELAvailableDeals onMyRewardPress={() => {}} showToast={showToast} />);
  const press = async (name: RegExp) => fireEvent.press(await screen.findByRole('button', { name }));
  // Reads the store at each call, so an assertion sees the cart as the latest press left it.
  const offer = () => cart().Cart.appliedrewards.map(({ reference }) => reference);

  await press(/^apply, .*banked rewards/i);
  await screen.findByRole('button', { name: /^remove, .*banked rewards/i });
  expect(offer()).toEqual(['banked']);

  // The check at the top of the second pass is what proves that Cancel left the saved dollars in
  // place.
  for (const answer of [/^cancel$/i, /^apply new deal$/i]) {
    expect(offer()).toEqual(['banked']);
    await press(/^apply, /i);
    await screen.findByText(/^currently selected .* will be removed/i);
    await press(answer);
  }
  await waitFor(() => expect(offer()).not.toContain('banked'));
  await press(/^remove, /i);
  await waitFor(() => expect(offer()).toEqual([]));
  // One toast each for the dollars, the new deal and its removal. Success toasts have no type, and
  // Cancel shows none.
  expect(showToast.mock.calls.map(([{ type }]) => type)).toEqual([undefined, undefined, undefined]);

  // the code is listed instead of the saved dollars
  await act(async () => void (await dispatch(setPromoCodeThunk('SAVE2'))));
  await press(/^remove, \$2/i);
  await waitFor(() => expect(offer()).toEqual([]));
});
