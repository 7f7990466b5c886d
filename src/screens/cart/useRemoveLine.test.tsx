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

test('removing a smoothie removes its straw, and removing the last dish the reward', async () => {
  const { store, dispatch, cart, signIn } = await startMemberApp();
  await signIn();
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  dispatch(setConfirmedSetup({ store: central }));
  for (const productId of ['pro-221', 'pro-232']) await dispatch(addDishToCart({ productId }));
  dispatch(setIsSmoothie({ productId: 'pro-221', smoothieStatus: true }));
  await dispatch(applyLoyaltyThunk(7));
  const messages = { showSuccess: jest.fn(), showRefusal: jest.fn() };
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const { result } = await renderHook(() => useRemoveLine(messages), { wrapper });

  for (const rewards of [1, 0]) {
    const [line] = cart().products;
    if (!line) throw new Error('A dish is needed');
    await act(async () => result.current.askToRemove(line));
    await act(async () => result.current.confirmRemoval());
    await waitFor(() => expect(cart().products).toHaveLength(rewards));
    await waitFor(() => expect(cart().Cart.appliedrewards).toHaveLength(rewards));
    expect(cart().isSmoothie).toEqual([]);
  }
  expect(messages.showRefusal).not.toHaveBeenCalled();
});
