/*
 * Tests a cart line against the simulated backend: presses must show at once, be kept on success
 * and be undone on refusal. The line is read from the real store, while the messages are mocks
 * whose calls are checked. Answers can be held back by replacing the global fetch, so that the
 * screen can be inspected before the store changes.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useAppSelector } from '@/hooks/store';
import { locationAllAPI } from '@/services/location';
import { addDishToCart } from '@/store/cart/operations';
import { setConfirmedSetup } from '@/store/cart/selection';
import { startTestApp } from '@/testing/testApp';
import { FoodCardInfo } from './FoodCardInfo';

const messages = { showSuccess: jest.fn(), showRefusal: jest.fn() };

/**
 * Subscribes to the store, so the card receives the new line after each answer as it would in the
 * cart. With no product it renders nothing.
 */
const FirstLine = () => {
  const line = useAppSelector(({ cartReducer }) => cartReducer.products[0]);
  return line && <FoodCardInfo line={line} isRemoving={false} onRemove={() => {}} messages={messages} />;
};

const press = (button: 'increase' | 'decrease') => fireEvent.press(screen.getByTestId(button));

test('quantity and price follow each press; after a refusal they return, and the guest reads why', async () => {
  const { store, control, show } = startTestApp();
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  store.dispatch(setConfirmedSetup({ store: central }));
  await store.dispatch(addDishToCart({ productId: 'pro-221' }));
  await show(<FirstLine />);
  const quantity = () => store.getState().cartReducer.products[0]?.quantity;
  const shows = (number: string, price: string) => {
    screen.getByText(number);
    screen.getByText(price);
  };
  // hold back the answers until the screen has been checked
  const { fetch } = globalThis;
  // Replaced by each hold() with the function that releases that hold, so hold() must come before
  // settled().
  let answer = () => {};
  const hold = () => {
    const checked = new Promise<void>((resolve) => {
      answer = resolve;
    });
    // Calls the fetch saved above and not the current one, so repeated holds replace each other
    // instead of stacking up.
    globalThis.fetch = (...request) => checked.then(() => fetch(...request));
  };
  const settled = () => {
    answer();
    return waitFor(() => expect(store.getState().cartReducer.isLoading).toBe(false), { timeout: 10_000 });
  };

  hold();
  // From 1 the presses give 2, 3, 2, 3, and at $2.50 each that is $7.50. The store stays at 1
  // because no answer has arrived yet.
  for (const button of ['increase', 'increase', 'decrease', 'increase'] as const) await press(button);
  shows('3', '$7.50');
  expect(quantity()).toBe(1);
  await settled();
  await waitFor(() => shows('3', '$7.50'));
  // Four presses lead to a single success message.
  expect([quantity(), messages.showSuccess.mock.calls]).toEqual([3, [['Item Added!']]]);

  const body = { code: '400.20', message: '', errors: [{ message: 'No more chips.' }] };
  // The refused step goes from 3 to 4, shown as $10.00, and the card must then fall back to 3 and
  // $7.50.
  control.answer({ method: 'PUT', path: '/product/', body });
  hold();
  await press('increase');
  shows('4', '$10.00');
  await settled();
  await waitFor(() => shows('3', '$7.50'));
  expect(messages.showRefusal).toHaveBeenLastCalledWith(expect.objectContaining({ message: 'No more chips.' }));

  // no request gets through
  for (const method of ['PUT', 'POST']) control.answer({ method, path: '/cart/', times: 9, status: 502 });
  hold();
  await press('decrease');
  shows('2', '$5.00');
  await settled();
  await waitFor(() => shows('3', '$7.50'));
  // Counts both refusals in this test: the one about chips and this failed request.
  expect(messages.showRefusal).toHaveBeenCalledTimes(2);
});

test.each([
  ['duplicate', 'POST'],
  ['plus', 'PUT'],
])('"%s" names a choice that has sold out', async (button, method) => {
  // The mocks live at module level and keep their calls between tests, so old ones are dropped
  // first.
  messages.showRefusal.mockClear();
  const { store, control, show } = startTestApp();
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  store.dispatch(setConfirmedSetup({ store: central }));
  await store.dispatch(addDishToCart({ productId: 'pro-232', itemModifiers: [{ id: 'itf-2321', quantity: 1 }] }));
  await show(<FirstLine />);
  // The backend names the choice only by its id; the guest must read the names of the choice and
  // the dish instead.
  const message = 'This choice is not available. ItemModifier: itf-2321';
  control.answer({ method, path: '/product', body: { code: '400.14', message } });
  await fireEvent.press(screen.getByRole('button', { name: new RegExp(`^${button}`, 'i') }));
  await waitFor(() =>
    expect(messages.showRefusal).toHaveBeenLastCalledWith(
      expect.objectContaining({ message: 'Unable to find Unsweetened of House Tea' }),
    ),
  );
});
