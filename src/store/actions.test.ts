/*
 * Checks what the state holds after actions on recent places, cards, straws and group orders. Each
 * test sets up a store of its own, so none relies on what another has dispatched. All but the last
 * dispatch plain actions and read the reducer's part straight away. The last starts the test app,
 * because it needs a restaurant and a new group order from the services before it can hand a cart
 * to the store.
 */
import { groupOrderAPI } from '@/services/groupOrder';
import { locationAllAPI } from '@/services/location';
import { startTestApp } from '@/testing/testApp';
import { onUpdateCarts, removeSmoothie, setIncludeStraws, setIsSmoothie } from './cart/slice';
import { setGuestCardsList } from './guest/slice';
import { onUpdateRecents } from './recents/slice';
import { createAppStore } from './store';
import { setGiftCardsList } from './user/slice';

test('keeps the last ten places, each once', () => {
  const { dispatch, getState } = createAppStore();
  const names = () => getState().recentsReducer.map(({ name }) => name);
  for (let count = 1; count <= 10; count++) {
    dispatch(onUpdateRecents({ id: '1', name: `${count}`, placeId: `place-${count}` }));
  }
  // The ten places above share the id '1' and still stay apart, so the id does not identify a
  // place. This one has another id but a known `placeId`, and moves to the front instead of
  // appearing twice.
  dispatch(onUpdateRecents({ id: '2', name: '4', placeId: 'place-4' }));
  expect(names()).toEqual(['4', '10', '9', '8', '7', '6', '5', '3', '2', '1']);

  const store = { id: '1', locationName: '', locationAddress: '', latitude: 41 };
  // Without a `placeId`, two places with the same id and latitude must both be kept. They would
  // make twelve, so the two oldest drop out.
  dispatch(onUpdateRecents({ ...store, name: 'Mill', longitude: -99 }));
  dispatch(onUpdateRecents({ ...store, name: 'Central', longitude: -98 }));
  expect(names().slice(0, 3)).toEqual(['Central', 'Mill', '4']);
  expect(names()).toHaveLength(10);
});

test('a card entered at the checkout has the form of a saved one', () => {
  const { dispatch, getState } = createAppStore();
  // The zip code and the cvv start with 0 and have to stay strings, or that digit would be lost.
  const form = { expiryDate: '05 / 27', cardName: 'Ada Lovelace', cvv: '012', zipCode: '02134', isDefault: false };
  dispatch(setGuestCardsList({ ...form, cardNumber: '6011 1111 1111 1117' }));
  // Takes the place of the card before it: the list ends up with this one alone.
  dispatch(setGuestCardsList({ ...form, cardNumber: '4111 1111 1111 1111' }));
  expect(getState().guestReducer.cardsList).toEqual([
    expect.objectContaining({
      id: '1',
      nickname: 'Ada',
      metadata: {
        name: 'Ada Lovelace',
        month: 5,
        year: 2027,
        last4: '1111',
        cardNumber: '4111111111111111',
        cvv: '012',
      },
      token: { value: '', type: 'Visa', expiration: '2027-05-01T00:00:00.000Z' },
      billing: { zip: '02134' },
    }),
  ]);
});

test('a gift card is identified by its number', () => {
  const { dispatch, getState } = createAppStore();
  // `lastfour` is the same for all of them, so it cannot tell the cards apart.
  const card = (number: string, balance: number) => ({ number, extra: { metadata: { lastfour: '1001', balance } } });
  dispatch(setGiftCardsList({ ...card('1', 5), pin: '0123' }));
  dispatch(setGiftCardsList(card('2', 10)));
  // Comes without a pin: the balance goes from 5 to 25, while the stored pin and the place in the
  // list stay.
  dispatch(setGiftCardsList(card('1', 25)));
  expect(getState().userReducer.giftCardsList).toEqual([{ ...card('1', 25), pin: '0123' }, card('2', 10)]);
});

test('removing the last smoothie unticks the straws, removing another dish does not', () => {
  const { dispatch, getState } = createAppStore();
  for (let line = 0; line < 2; line++) dispatch(setIsSmoothie({ productId: 'pro-101', smoothieStatus: true }));
  dispatch(setIncludeStraws(true));
  const hasStrawsWithout = (productId: string) => {
    dispatch(removeSmoothie({ productId }));
    return getState().cartReducer.isIncludeStraws;
  };
  // The calls run in order on the same state. 'pro-121' was not marked as a smoothie and changes
  // nothing; 'pro-101' was marked twice, so only its second removal unticks the straws.
  expect(['pro-121', 'pro-101', 'pro-101'].map(hasStrawsWithout)).toEqual([true, true, false]);
});

test('in a group order the host sees only their own lines', async () => {
  const { store } = startTestApp();
  const part = () => store.getState().cartReducer;
  const [restaurant] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  const locationId = restaurant?.vxltId ?? '';
  const order = { locationId, suggestedTime: '', orderName: 'Lunch', orderLimit: 0, hostName: 'Ada' };
  const created = await groupOrderAPI.createGroupOrder(order);
  store.dispatch(onUpdateCarts(created?.data ?? []));
  expect(part().groupOrder).toMatchObject({ groupName: 'Lunch', userName: 'Ada', isHost: true, participants: [] });
  expect(part()).toMatchObject({ cartId: created?.data?.groupBasketId, products: [] });

  // An empty list stands for no cart.
  store.dispatch(onUpdateCarts([]));
  expect(part()).toMatchObject({ cartId: '', products: [], Cart: { cartId: '', total: 0 } });
});
