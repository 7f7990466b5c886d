/*
 * Runs the app's store through a group order and checks that contact, driver's note and card
 * belong to the order they were typed for. `start` gives a guest one dish and their own details.
 * The first test types other details for the group order, restarts the app, ends the group order
 * in one of two ways and then places the guest's own order. The second does the same with the
 * entered card, without creating the group order, and also searches the device storage for card
 * numbers.
 */
import { waitFor } from '@testing-library/react-native';
import { locationAllAPI } from '@/services/location';
import { phone } from '@/testing/phone';
import { restartApp } from '@/testing/restart';
import { startMemberApp } from '@/testing/startMember';
import { paymentForChoice } from '../checkout/payments';
import { setSelectedPaymentMethod } from '../checkout/slice';
import { setGuestCardsList } from '../guest/slice';
import { setSubmissionProgress } from '../order/slice';
import { placeOrder } from '../placeOrder';
import { saveStateNow } from '../saveStateNow';
import type { AppStore } from '../store';
import { removeEnteredPaymentAndContact } from '../user/startSession';
import { beginGroupSetup, cancelGroupSetup, createGroupOrderCartThunk, deleteGroupOrderById } from './groupOperations';
import { addDishToCart } from './operations';
import { setConfirmedSetup } from './selection';
import { setDriverNote, updateGuestContact } from './slice';

const VISA = '4111111111111111';
const none = { guestContact: {}, driverNote: null };
const typedFor = (firstName: string, note: string) => ({
  guestContact: { firstName },
  driverNote: { address: '4B 12 Alder Street', dropOff: '', note, isKept: false },
});
const own = typedFor('Ada', 'Ring twice');
const group = typedFor('Reception', 'Ask for Reception');

const type = ({ dispatch }: AppStore, { guestContact, driverNote }: typeof own) => {
  dispatch(updateGuestContact(guestContact));
  dispatch(setDriverNote(driverNote));
};

const payBy = ({ dispatch, getState }: AppStore, cardNumber: string) => {
  const card = { cardNumber, expiryDate: '12 / 30', cvv: '123', zipCode: '68001' };
  dispatch(setGuestCardsList({ ...card, cardName: 'Ada', isDefault: false }));
  // The card must be in the guest's list before this call, because the payment is looked up in the
  // list as the state holds it now.
  const payment = paymentForChoice('1', [], getState().guestReducer.cardsList);
  dispatch(setSelectedPaymentMethod(payment ? [payment] : []));
};

const order = async (store: AppStore) => {
  const { dispatch } = store;
  payBy(store, VISA);
  const contact = { firstname: 'Ada', lastname: 'G', emailaddress: 'ada@example.com', contactnumber: '5550100009' };
  const placed = await dispatch(placeOrder(contact));
  // Throwing here makes a refused order fail with its own message, and lets `orderId` below be
  // read from a success only.
  if (!placed.ok) throw new Error(placed.message);
  dispatch(setSubmissionProgress({ orderId: placed.value.orderId, isShown: true }));
};

/** A guest who has a dish in the cart and has typed contact and note for it. */
const start = async () => {
  const { store } = await startMemberApp();
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  store.dispatch(setConfirmedSetup({ store: central }));
  await store.dispatch(addDishToCart({ productId: 'pro-221' }));
  type(store, own);
  return store;
};

test.each<[string, (store: AppStore) => Promise<unknown>]>([
  ['placed', order],
  ['cancelled', ({ dispatch }) => dispatch(deleteGroupOrderById())],
])(
  'contact and driver’s note stay with their order when a group order is %s, also after a restart',
  async (_, endGroupOrder) => {
    const { dispatch, getState } = await start();
    await dispatch(
      createGroupOrderCartThunk({ orderName: 'Lunch', hostName: 'Ada', suggestedTime: '', orderLimit: 0 }),
    );
    expect(getState().cartReducer).toMatchObject(none);
    await dispatch(addDishToCart({ productId: 'pro-221' }));
    // The group's values differ from the guest's in name and note, so a mix-up in either direction
    // shows. The cast is enough because `type` uses nothing but `dispatch`.
    type({ dispatch, getState } as AppStore, group);
    await saveStateNow();

    const restarted = await restartApp();
    // From here on the state is read from the restarted store, so both the group's details and the
    // ones put aside have to come out of storage.
    const cart = () => restarted.getState().cartReducer;
    expect(cart()).toMatchObject(group);
    await endGroupOrder(restarted);
    await waitFor(() => expect(cart().products).toHaveLength(1));
    expect(cart()).toMatchObject(own);
    await order(restarted);
    expect(cart()).toMatchObject(none);
  },
);

test.each([
  ['is back with their order', false],
  ['is gone if another person signs in', true],
])('the card that a guest typed before a group order %s, and is never stored on the device', async (_, isOther) => {
  const store = await start();
  const { dispatch, getState } = store;
  const payments = () => {
    const { guestReducer, checkoutReducer } = getState();
    return { cards: guestReducer.cardsList, chosen: checkoutReducer.selectedpaymentmethod };
  };
  payBy(store, VISA);
  const before = payments();
  await dispatch(beginGroupSetup());
  expect(payments()).toEqual({ cards: [], chosen: [] });
  payBy(store, '5555555555554444');
  await saveStateNow();
  expect([...phone.storage.values()].join()).not.toMatch(/4111111111111111|5555555555554444/);
  // The guest's card is put aside at this moment, so the removal has to reach it there too.
  // Otherwise `cancelGroupSetup` would hand it to the next person.
  if (isOther) dispatch(removeEnteredPaymentAndContact());
  await dispatch(cancelGroupSetup());
  expect(payments()).toEqual(isOther ? { cards: [], chosen: [] } : before);
});
