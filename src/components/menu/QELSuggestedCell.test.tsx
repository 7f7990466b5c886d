/*
 * Shows the suggestions in the test app and checks two cases of timing: a second tap just after
 * the cards have moved, and an add that is refused because a group order is locked. `start`
 * chooses a restaurant, loads the suggestions and shows two dishes. `Row` leaves out what the cart
 * holds, so a successful add removes a card and moves the next one up.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useAppSelector } from '@/hooks/store';
import { locationAllAPI } from '@/services/location';
import { userAPI } from '@/services/user';
import { setConfirmedSetup } from '@/store/cart/selection';
import { suggestionsNotInCart } from '@/store/menu/products';
import { setRestoredState } from '@/store/store';
import { startTestApp } from '@/testing/testApp';
import type { SuggestedProduct } from '@/types/product';
import { QELSuggestedCell } from './QELSuggestedCell';

const onAdded = jest.fn();

const Row = ({ all }: { all: SuggestedProduct[] }) => {
  const lines = useAppSelector(({ cartReducer }) => cartReducer.products);
  return (
    <QELSuggestedCell headerText="Picks" products={suggestionsNotInCart(all, lines)} page="HOME" onAdded={onAdded} />
  );
};

/**
 * Matches only the start of the label, since the price and calories follow the name. It gives null
 * for a missing card, where `press` throws.
 */
const dish = (name: string) => screen.queryByRole('button', { name: new RegExp(`^${name}`) });
const press = async (name: string) => fireEvent.press(screen.getByRole('button', { name: new RegExp(`^${name}`) }));

const start = async () => {
  const { store, show, control } = startTestApp();
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  if (!central) throw new Error('A restaurant is needed');
  store.dispatch(setConfirmedSetup({ store: central }));
  const answer = await userAPI.getSuggestedCell({
    ...{ locationId: central.vxltId, deviceType: 'ios', recommendationType: 'cartCarousal', cart: [] },
  });
  const chips = answer?.data?.find(({ name }) => name === 'Corn Chips');
  if (!chips) throw new Error('Corn Chips are suggested');
  // The second dish is a copy with its own id and name, so there is a card to move into the freed
  // place.
  await show(<Row all={[chips, { ...chips, id: 'pro-231', name: 'Lime Water' }]} />);
  return { store, control };
};

test('a double tap does not add the next dish, which moves under the finger', async () => {
  await start();
  // the second tap comes at once, however busy the machine is
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  await press('Corn Chips');
  await waitFor(() => expect(dish('Corn Chips')).toBeNull());
  await press('Lime Water');
  // The tap on the card that had just moved was ignored: the dish is still in the row and is not
  // being added.
  await act(() => jest.advanceTimersByTimeAsync(200));
  expect(dish('Lime Water')).toBeEnabled();
  // Repeats the press until the guard lets one through, so the test does not depend on the guard's
  // exact delay.
  await waitFor(async () => {
    await press('Lime Water');
    expect(dish('Lime Water')).toBeNull();
  });
});

test('a dish that came too late for a group order is not reported as added', async () => {
  const { store, control } = await start();
  await press('Corn Chips');
  await waitFor(() => expect(onAdded).toHaveBeenCalled());
  // The first dish was rightly reported; without this, that call would fail the last check.
  onAdded.mockClear();
  const { cartReducer } = store.getState();
  const groupOrder = { groupOrderId: 'group', locationId: '20001' };
  await act(async () => void store.dispatch(setRestoredState({ cartReducer: { ...cartReducer, groupOrder } })));
  control.answer({ method: 'POST', path: '/product', body: { code: '400.44' } });
  await waitFor(async () => {
    await press('Lime Water');
    expect(store.getState().cartReducer.groupOrderStatus).toBe('LOCKED');
  });
  // An enabled card shows that the attempt has ended. Checked earlier, the missing call could just
  // mean that the answer was still on its way.
  await waitFor(() => expect(dish('Lime Water')).toBeEnabled());
  expect(onAdded).not.toHaveBeenCalled();
});
