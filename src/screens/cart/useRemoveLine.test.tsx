/*
 * Runs useRemoveLine against the store of a signed-in member whose cart has two dishes, a straw
 * for the first one and a reward. One removal is refused first, then both dishes are removed in
 * turn. The steps build on each other, so their order matters.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { locationAllAPI } from '@/services/location';
import { addDishToCart } from '@/store/cart/operations';
import { setConfirmedSetup } from '@/store/cart/selection';
import { setIsSmoothie } from '@/store/cart/slice';
import { applyLoyaltyThunk } from '@/store/loyalty/offer';
import { startMemberApp } from '@/testing/startMember';
import { useRemoveLine } from './useRemoveLine';

test('removing a smoothie removes its straw, and removing the last dish the reward; a refusal names the choice', async () => {
  const { store, dispatch, cart, control, signIn } = await startMemberApp();
  await signIn();
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  dispatch(setConfirmedSetup({ store: central }));
  await dispatch(addDishToCart({ productId: 'pro-221' }));
  await dispatch(addDishToCart({ productId: 'pro-232', itemModifiers: [{ id: 'itf-2321', quantity: 1 }] }));
  dispatch(setIsSmoothie({ productId: 'pro-221', smoothieStatus: true }));
  await dispatch(applyLoyaltyThunk(7));
  const messages = { showSuccess: jest.fn(), showRefusal: jest.fn() };
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const { result } = await renderHook(() => useRemoveLine(messages), { wrapper });

  // The default is worked out at each call, so remove() takes whichever line is first by then.
  const remove = async (line = cart().products[0]) => {
    // Two separate steps, because confirmRemoval only knows the line after the hook has rendered
    // again with it.
    await act(async () => result.current.askToRemove(line));
    await act(async () => result.current.confirmRemoval());
  };

  const refusal = { code: '400.14', message: 'This choice is not available. ItemModifier: itf-2321' };
  control.answer({ method: 'DELETE', path: '/product', body: refusal });
  await remove(cart().products[1]);
  // The service names the choice only by its id. The hook must replace the message and leave the
  // code as it is.
  const message = 'Unable to find Unsweetened of House Tea';
  await waitFor(() => expect(messages.showRefusal).toHaveBeenCalledWith({ ...refusal, ok: false, message }));

  // One number serves both checks: after the first removal one dish and the reward are left, after
  // the second neither.
  for (const rewards of [1, 0]) {
    await remove();
    await waitFor(() => expect(cart().products).toHaveLength(rewards));
    await waitFor(() => expect(cart().Cart.appliedrewards).toHaveLength(rewards));
    expect(cart().isSmoothie).toEqual([]);
  }
  // Still only the refusal from above, so removing the dishes and the reward caused no other.
  expect(messages.showRefusal).toHaveBeenCalledTimes(1);
});
