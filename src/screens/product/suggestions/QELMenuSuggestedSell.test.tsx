/*
 * Shows the list with two suggestions, adds the first and at once presses the second, which has
 * taken its place; that press must have no effect.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { createRef } from 'react';
import { menuProductFromSuggestion } from '@/components/menu/useSuggestedDishPress';
import { locationAllAPI } from '@/services/location';
import { userAPI } from '@/services/user';
import { setConfirmedSetup } from '@/store/cart/selection';
import { startTestApp } from '@/testing/testApp';
import { QELMenuSuggestedSell } from './QELMenuSuggestedSell';

test('a double tap on a suggestion does not add the next one, which moves under the finger', async () => {
  const { store, show, control } = startTestApp();
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  store.dispatch(setConfirmedSetup({ store: central }));
  // Fetched before the answer is replaced below, because it serves as the template for it.
  const answer = await userAPI.getSuggestedCell({
    ...{ locationId: central?.vxltId ?? '', deviceType: 'ios', recommendationType: 'pdpPage', cart: [] },
  });
  const chips = answer?.data?.find(({ name }) => name === 'Corn Chips');
  if (!chips) throw new Error('Corn Chips are suggested');
  // A copy with its own id and name, so the list treats it as another dish.
  const offers = [chips, { ...chips, id: 'pro-231', name: 'Lime Water' }];
  control.answer({ method: 'POST', path: '/suggestions', status: 200, body: { ...answer, data: offers } });
  const dish = { ...menuProductFromSuggestion(chips), id: 'pro-211', name: 'Smoke Road Bowl' };
  await show(<QELMenuSuggestedSell product={dish} toasts={createRef()} />);

  // Only the start is matched, because the label goes on with the action and the facts.
  const offer = (name: string) => screen.queryByRole('button', { name: new RegExp(`^${name}`) });
  await fireEvent.press(await screen.findByRole('button', { name: /^Corn Chips/ }));
  await waitFor(() => expect(offer('Corn Chips')).toBeNull());
  await fireEvent.press(screen.getByRole('button', { name: /^Lime Water/ }));
  // Gives a press that was wrongly accepted time to show.
  await act(() => new Promise((done) => setTimeout(done, 200)));
  // Fails both for a card that is being added, which is disabled, and for one that has left the
  // list.
  expect(offer('Lime Water')).toBeEnabled();
});
