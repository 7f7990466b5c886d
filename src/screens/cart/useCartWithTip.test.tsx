/*
 * Checks which tip and total useCartWithTip gives while the cart grows by one portion at a time. A
 * small component prints both values, so each step changes the store and then reads one line of
 * text.
 */
import { act, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { locationAllAPI } from '@/services/location';
import { addDishToCart, addTip } from '@/store/cart/operations';
import { setConfirmedSetup } from '@/store/cart/selection';
import { ontipAdd } from '@/store/cart/slice';
import { startTestApp } from '@/testing/testApp';
import { useCartWithTip } from './useCartWithTip';

const Price = () => {
  const { tip, total } = useCartWithTip();
  return <Text>{`${tip} of ${total}`}</Text>;
};

test('a chosen percentage follows the cart, a fixed amount stays, and there is no tip by default', async () => {
  const { store, show } = startTestApp();
  const { dispatch } = store;
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  dispatch(setConfirmedSetup({ store: central }));
  const addChips = () => act(() => dispatch(addDishToCart({ productId: 'pro-221' })));
  await addChips();
  await show(<Price />);
  screen.getByText('0 of 2.79');

  // The percentage is only a choice until the cart itself has a tip, so addTip is needed too.
  // After the second portion the tip is 1 instead of the stored 0.5, and 6.56 - 1 leaves 5.56 for
  // the dishes.
  await act(() => {
    dispatch(ontipAdd({ tipPercentage: 20 }));
    return dispatch(addTip(0.5));
  });
  await addChips();
  screen.getByText('1 of 6.56');

  // Now the amount is fixed: a third portion raises the total to 8.85, but the tip stays at 0.5.
  await act(async () => void dispatch(ontipAdd({ tip: '0.5', isOtherTipSelected: true })));
  await addChips();
  screen.getByText('0.5 of 8.85');
});
