/*
 * Renders suggestions from a real store and test services, then presses two dishes in quick
 * succession. Once the first dish is in the cart it leaves the row, and the next one slides under
 * the same finger. The test checks that a press within `settling.pause` is ignored and that the
 * same press works after it.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useAppSelector } from '@/hooks/store';
import { locationAllAPI } from '@/services/location';
import { userAPI } from '@/services/user';
import { confirmSelection } from '@/store/cart/selection';
import { newSuggestions } from '@/store/menu/products';
import { startTestApp } from '@/testing/testApp';
import type { SuggestedProduct } from '@/types/product';
import { settling } from '../Settling';
import { QELSuggestedCell } from './QELSuggestedCell';

/**
 * Reads the cart lines from the store and filters the suggestions again whenever they change, so
 * an added dish makes room for the next.
 */
const Row = ({ all }: { all: SuggestedProduct[] }) => {
  const lines = useAppSelector(({ cartReducer }) => cartReducer.products);
  return <QELSuggestedCell headerText="Picks" products={newSuggestions(all, lines)} page="HOME" onAdded={() => {}} />;
};

test('the second tap of a double one does not order the dish that has come in place of the first', async () => {
  const { store, show } = startTestApp();
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  if (!central) throw new Error('A restaurant is needed');
  store.dispatch(confirmSelection({ store: central }));
  const answer = await userAPI.getSuggestedCell({
    ...{ locationId: central.vxltId, deviceType: 'ios', recommendationType: 'cartCarousal', cart: [] },
  });
  const chips = answer?.data?.find(({ name }) => name === 'Corn Chips');
  if (!chips) throw new Error('Corn Chips are suggested');
  await show(<Row all={[chips, { ...chips, id: 'pro-231', name: 'Lime Water' }]} />);

  const dish = (name: string) => screen.queryByRole('button', { name: new RegExp(`^${name}`) });
  const press = async (name: string) => fireEvent.press(screen.getByRole('button', { name: new RegExp(`^${name}`) }));
  // Longer than the 200 ms wait below, so the check on Lime Water falls inside the pause.
  settling.pause = 1000;
  await press('Corn Chips');
  await waitFor(() => expect(dish('Corn Chips')).toBeNull());
  await press('Lime Water');
  // Leaves time for a wrongly accepted press to reach the cart; checking at once would pass even
  // if the dish was about to go.
  await act(() => new Promise((done) => setTimeout(done, 200)));
  expect(dish('Lime Water')).toBeTruthy();
  // Waits a whole pause on top of the 200 ms, so the next press surely comes after it.
  await act(() => new Promise((done) => setTimeout(done, settling.pause)));
  await press('Lime Water');
  await waitFor(() => expect(dish('Lime Water')).toBeNull());
});
