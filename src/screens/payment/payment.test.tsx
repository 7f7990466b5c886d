/*
 * Drives the payment screens through a test app, by the names and roles that a user would meet.
 * `startCheckout` and `startAccount` prepare the restaurant, the sign-in and the cart or wallet
 * before they show a navigator with the real screens. Prepared answers make requests fail, wait or
 * get lost. Most checkout tests end by placing the order and comparing the request that was sent,
 * because the screen alone does not tell how a card pays.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { settings } from '@/config/settings';
import { t } from '@/i18n/translate';
import { allKeys, getItem } from '@/platform/keyValueStore';
import { QELPaymentSection } from '@/screens/checkout/QELPaymentSection';
import { locationAllAPI } from '@/services/location';
import { addDishToCart } from '@/store/cart/operations';
import { moveCartToRestaurant } from '@/store/cart/setUpOrder';
import { giftCardPayment } from '@/store/checkout/payments';
import { setSelectedPaymentMethod } from '@/store/checkout/slice';
import { setPromoCodeThunk } from '@/store/loyalty/offer';
import { placeOrder } from '@/store/placeOrder';
import { getCardsThunk } from '@/store/user/cards';
import { setGiftCardsList } from '@/store/user/slice';
import { phone } from '@/testing/phone';
import { startMemberApp } from '@/testing/startMember';
import { readFromOldCopy, settled } from '@/testing/testApp';
import { QELPayment } from './account/QELPayment';
import { QELUpdateCardModal } from './account/QELUpdateCardModal';
import { QELAddCardModal } from './QELAddCardModal';
import { QELPaymentInfo } from './QELPaymentInfo';

const Stack = createNativeStackNavigator();
const contact = {
  firstname: 'Ada',
  lastname: 'Lovelace',
  emailaddress: 'ada@example.com',
  contactnumber: '5550100001',
};

/** The indexes of the restaurants. North has no payment processor. */
const CENTRAL = 0;
const NORTH = 1;

/** A cart with the payment section of the checkout. Loading the payment methods fails `failedLoads` times. */
const startCheckout = async ({ isMember = false, storeIndex = CENTRAL, failedLoads = 0 } = {}) => {
  const app = await startMemberApp();
  const store = (await locationAllAPI.getAllStoreLocation())?.data?.[storeIndex];
  if (!store) throw new Error('A restaurant is needed');
  if (isMember) await app.signIn();
  await app.dispatch(moveCartToRestaurant(store));
  // Queued only now, so that requests made by the sign-in or the move to the restaurant cannot use
  // up the failures.
  if (failedLoads) app.control.answer({ method: 'GET', path: '/paymentmethods', status: 500, times: failedLoads });
  await app.dispatch(addDishToCart({ productId: 'pro-221' }));
  await app.show(
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="QELCheckout" component={QELPaymentSection} />
        <Stack.Screen name="QELPaymentInfo" component={QELPaymentInfo} />
        <Stack.Screen name="QELAddCardModal" component={QELAddCardModal} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  return {
    ...app,
    /** Places the order and returns the payments that the ordering platform received. */
    order: async () => {
      await act(() => app.dispatch(placeOrder(contact)));
      // Gives undefined if no order was sent, which makes `toMatchObject` in the tests fail.
      return app.control.requests().find(({ path }) => /submit/.test(path))?.body;
    },
  };
};

const press = async (name: string | RegExp) => {
  // A press on a disabled button would do nothing and the test would fail later for an unclear
  // reason, so this waits until the button exists and is enabled.
  await waitFor(() => expect(screen.getByRole('button', { name })).toBeEnabled());
  await fireEvent.press(screen.getByRole('button', { name }));
};
const enter = async (texts: Record<string, string>) => {
  // One field after another, so that each change is rendered before the next. No field is blurred.
  for (const [label, text] of Object.entries(texts)) await fireEvent.changeText(screen.getByLabelText(label), text);
};
const errors = () => screen.queryAllByTestId('qeltextinput/error-message').map(({ props }) => props.children);

/**
 * The keys are the labels of the fields. Tests spread this object and replace single entries.
 */
const visa = {
  'Name On Card': 'Ada Lovelace',
  'Card Number': '4111 1111 1111 1111',
  'Expiry (MM/YY)': '01/2030',
  CVV: '123',
  'Zip Code': '68001',
};

test('a guest enters a card, corrects its errors and pays; nothing of it is stored', async () => {
  const { order, flush } = await startCheckout();
  await press('Select Payment');
  await press('Add New Card');
  expect(phone.isCovered).toBe(true);
  // Leaving one untouched field reports that field only; the button below reports all five.
  await fireEvent(screen.getByLabelText('Name On Card'), 'blur');
  expect(errors()).toEqual(['Please enter the name on card.']);
  await press('Add Card');
  expect(errors()).toHaveLength(5);
  // Changing the last digit from 1 to 2 breaks the check digit. The errors follow the typing,
  // without another press of the button.
  await enter({ ...visa, 'Card Number': '4111 1111 1111 1112', 'Expiry (MM/YY)': '12/2024' });
  expect(errors()).toEqual(['Card number is invalid', 'Expiry date is invalid.']);
  // The number passes the check, but its network is not accepted. With no network known, the code
  // needs more than two characters, so "12" fails as well, and 13 is not a month.
  await enter({ 'Card Number': '6759649826438453', 'Expiry (MM/YY)': '13/30', CVV: '12' });
  expect(errors()).toEqual(['Card is invalid. Please try another card.', 'Expiry date is invalid.', 'CVV is invalid.']);
  // The button stays enabled despite the errors, but the form does not close: the next line can
  // still type into it.
  await press('Add Card');
  await enter(visa);
  expect(errors()).toEqual([]);

  await press('Add Card');
  await waitFor(() => expect(screen.getByText('Your card has been added')).toBeTruthy());
  expect(phone.isCovered).toBe(false);
  await press('Use This Payment');
  expect(screen.getByRole('button', { name: 'Visa, Ending in 1111, $2.79' })).toBeTruthy();
  // Has to come before the storage is read, since a write that is still pending would escape the
  // check.
  await flush();
  const kept = await Promise.all((await allKeys()).map(getItem));
  // The optional space finds the number both as typed and without spaces.
  expect(kept.join()).not.toMatch(/4111 ?1111|Lovelace/);
  expect(await order()).toMatchObject({ billingmethod: 'creditcard', expirymonth: 1, expiryyear: 2030, zip: '68001' });
});

test('a member selects a wallet or card; the last one chosen or added pays, and is selected the next time', async () => {
  const { order } = await startCheckout({ isMember: true });
  // Wallet reads keep returning the old list from here on, so the card added below must stay
  // visible and selected without their help.
  readFromOldCopy('user/wallet');
  await press('Select Payment');
  // `getByRole` throws unless exactly one radio is checked, so each use also proves that there is
  // a single mark.
  const marked = () => screen.getByRole('radio', { checked: true }).props.accessibilityLabel;
  await waitFor(() => expect(marked()).toBe('Visa card, Ending in 1111, Expires 12/2029'));
  expect(screen.getByRole('radio', { name: 'Mastercard card, Ending in 4444, Expired 4/2024' })).toBeTruthy();
  await fireEvent.press(screen.getByRole('radio', { name: 'Apple Pay' }));
  await press('Use This Payment');

  await press(/^Apple Pay/);
  await waitFor(() => expect(marked()).toBe('Apple Pay'));
  // Choosing Visa and leaving with "back" must not count: Apple Pay is still marked when the page
  // opens again.
  await fireEvent.press(screen.getByRole('radio', { name: /^Visa/ }));
  await press('back');
  await press(/^Apple Pay/);
  await waitFor(() => expect(marked()).toBe('Apple Pay'));
  await fireEvent.press(screen.getByRole('radio', { name: /^Visa/ }));
  await press('Use This Payment');

  await press(/^Visa/);
  await waitFor(() => expect(marked()).toMatch(/^Visa/));
  await press('Add New Card');
  await enter({ ...visa, 'Card Number': '3056 9309 0259 04' });
  await press('Add Card');
  // The new card is marked without a press on it.
  await waitFor(() => expect(marked()).toBe('Diners Club card, Ending in 5904, Expires 1/2030'));
  // Gives late answers the chance to disturb the selection before the order is placed.
  await act(settled);
  await press('Use This Payment');
  expect(await order()).toMatchObject({ billingmethod: 'creditcardtoken', cardtype: 'Diners Club' });
});

// Without the processor `canSaveCards` is false, so `addCard` keeps the card for this order and it
// pays as `creditcard`. The message on the screen is the same in both cases; only the order shows
// the difference.
test.each([
  ['is saved where the restaurant has the processor', CENTRAL, { billingmethod: 'creditcardtoken' }],
  ['pays one order elsewhere', NORTH, { billingmethod: 'creditcard' }],
])('a card that a member enters %s', async (_, storeIndex, paid) => {
  const { order } = await startCheckout({ isMember: true, storeIndex });
  await press('Select Payment');
  await press('Add New Card');
  await enter({ ...visa, 'Card Number': '6011111111111117' });
  await press('Add Card');
  await waitFor(() => expect(screen.getByText('Your card has been added')).toBeTruthy());
  await press('Use This Payment');
  expect(await order()).toMatchObject({ ...paid, cardtype: 'Discover' });
});

test('a card that cannot be saved stays in the form, and failed payment methods can be loaded again', async () => {
  const { control } = await startCheckout({ isMember: true, failedLoads: 2 });
  control.answer({ method: 'GET', path: 'user/wallet', status: 500 });
  await press('Select Payment');
  await waitFor(() => expect(screen.getByText(t('serviceErrorMessages.somethingWentWrong'))).toBeTruthy());
  await press('Try Again');
  await waitFor(() => expect(screen.getByRole('radio', { name: /^Visa/ })).toBeTruthy());
  expect(screen.getByRole('radio', { name: 'Apple Pay' })).toBeTruthy();

  await press('Add New Card');
  // Matches the Visa that is already in the wallet, ending in 1111 and expiring 12/2029, so
  // `saveCard` refuses it without sending it.
  await enter({ ...visa, 'Expiry (MM/YY)': '12/29' });
  await press('Add Card');
  await waitFor(() => expect(screen.getByText(t('addCard.cardAlreadySaved'))).toBeTruthy());
  // Only the number changes; the other fields still hold what was typed before.
  await enter({ 'Card Number': '4000 0000 0000 0069' });
  await press('Add Card');
  await waitFor(() => expect(screen.getByText(t('addCard.technicalError'))).toBeTruthy());
  expect(screen.getByDisplayValue('4000 0000 0000 0069')).toBeTruthy();
});

test('a retry after a lost answer saves the card once', async () => {
  const { control } = await startCheckout({ isMember: true });
  await press('Select Payment');
  await press('Add New Card');
  await enter({ ...visa, 'Card Number': '378282246310005', CVV: '1234' });
  // The answer is lost and a wallet read fails too. The first press therefore ends in an error,
  // and `saveCard` remembers the card as possibly saved.
  control.answer({ method: 'POST', path: 'user/wallet/token', drop: true });
  control.answer({ method: 'GET', path: 'user/wallet', status: 500 });
  await press('Add Card');
  await waitFor(() => expect(screen.getByText(t('addCard.technicalError'))).toBeTruthy());
  // Because the card is remembered, `saveCard` looks for it in the wallet before sending anything,
  // and a match counts as success, not as a duplicate.
  await press('Add Card');
  await waitFor(() => expect(screen.getByText('Your card has been added')).toBeTruthy());
  expect(screen.getAllByRole('radio', { name: /^American Express/ })).toHaveLength(1);
});

test.each(['before', 'after'])(
  'a card entered again, because the user left the form too early, is saved once and selected; the first answer comes %s the second press',
  async (time) => {
    const { control, user } = await startCheckout({ isMember: true });
    const enterCard = async () => {
      await press('Add New Card');
      await enter({ ...visa, 'Card Number': '378282246310005', CVV: '1234' });
    };
    // Holds back the answer to the first save until the test resolves it, which fixes the order of
    // the answer and the second press.
    const answered = Promise.withResolvers<void>();
    control.answer({ method: 'POST', path: 'user/wallet/token', until: answered.promise });
    await press('Select Payment');
    await enterCard();
    await press('Add Card');
    // The form closes while the save is still running, so its success does not count as known to
    // the user.
    await press('back');
    await enterCard();
    // This second attempt waits in the queue behind the first one, whose answer is still held
    // back.
    if (time === 'after') await press('Add Card');
    answered.resolve();
    await waitFor(() => expect(screen.getByText('Your card has been added')).toBeTruthy());
    // The card is in the store by now and remembered as possibly saved, so this press returns it
    // without a second request.
    if (time === 'before') await press('Add Card');
    await screen.findByRole('radio', { name: /^American Express/, checked: true });
    expect(user().profilePaymentList.filter(({ metadata }) => metadata.last4 === '0005')).toHaveLength(1);

    // the user knows now that it is saved
    await enterCard();
    await press('Add Card');
    // The last save ended with the form open, which removed the card from `possiblySaved`. The
    // same entry is now an ordinary duplicate.
    await screen.findByText(t('addCard.cardAlreadySaved'));
  },
);

test('gift cards that do not cover the total need a second payment, and pay first', async () => {
  const { dispatch, order } = await startCheckout({ storeIndex: NORTH });
  // The balance of $1.00 is less than the total of $2.79, so $1.79 is left for another payment.
  const card = { number: '6000100010002001', pin: '', extra: { metadata: { lastfour: '2001', balance: 1 } } };
  await act(async () => void dispatch(setGiftCardsList(card)));
  await press('Select Payment');
  const gift = await screen.findByRole('checkbox', { name: 'Gift card, Ending in 2001, $1.00' });
  await press('Use This Payment');
  screen.getByText(t('payment.pleaseSelectPayment'));
  await fireEvent.press(gift);
  await press('Use This Payment');
  screen.getByText(t('addGiftCard.additionalPaymentError'));
  await press('Add New Card');
  await enter(visa);
  await press('Add Card');
  await screen.findByText('Charge $1.79');
  await press('Use This Payment');
  // The gift card gives its whole balance of 1 and the credit card pays only the rest, 2.79 − 1 =
  // 1.79.
  expect(await order()).toMatchObject({
    billingaccounts: [
      { billingmethod: 'creditcard', amount: 1.79 },
      { billingmethod: 'storedvalue', amount: 1 },
    ],
  });
});

test('hides a gift card that has nothing to pay after the order became cheaper', async () => {
  const { dispatch } = await startCheckout();
  // Builds two cards, ending in 2001 with a balance of 1 and in 2002 with a balance of 2.
  const cards = [1, 2].map((balance) => ({
    number: `600010001000200${balance}`,
    extra: { metadata: { lastfour: `200${balance}`, balance } },
  }));
  await act(async () => {
    for (const card of cards) dispatch(setGiftCardsList(card));
    dispatch(setSelectedPaymentMethod(cards.map(giftCardPayment)));
  });
  const shares = () => screen.getAllByTestId('qelpayment/cardAmount').map(({ props }) => props.children);
  // The first card gives all of its $1.00, the second only $1.79 of its $2.00.
  expect(shares()).toEqual(['$1.00', '$1.79']);
  await act(() => dispatch(setPromoCodeThunk('SAVE2')));
  // The discount leaves $0.62, which the first card covers alone. The second would pay nothing, so
  // its row disappears, and below it is no longer checked either.
  expect(shares()).toEqual(['$0.62']);
  await press(/^gift card/i);
  await screen.findByRole('checkbox', { name: /2001/, checked: true });
  expect(screen.getByRole('checkbox', { name: /2002/ })).not.toBeChecked();
});

test('a release offers no wallet while its library is missing', async () => {
  jest.replaceProperty(settings, 'NONPROD', 'false');
  await startCheckout({ isMember: true });
  await press('Select Payment');
  // Waiting for the saved card shows that the list has loaded; otherwise the wallet could be
  // absent just because it is too early.
  await screen.findByRole('radio', { name: /^Visa/ });
  expect(screen.queryByRole('radio', { name: 'Apple Pay' })).toBeNull();
});

/** The account's cards, or the page for the default card. */
const startAccount = async (page: 'QELPayment' | 'QELUpdateCardModal', prepare: (app: App) => unknown) => {
  const app = await startMemberApp();
  // Takes the first restaurant, the one with the processor. Without it `useSavedCards` returns
  // undefined and the pages have no cards to show.
  const [store] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  if (!store) throw new Error('A restaurant is needed');
  await app.signIn();
  await app.dispatch(moveCartToRestaurant(store));
  // Runs after the sign-in and before the first render, so a test can load cards, move the clock
  // or redirect reads in time.
  await prepare(app);
  await app.show(
    <NavigationContainer>
      <Stack.Navigator initialRouteName={page} screenOptions={{ headerShown: false }}>
        <Stack.Screen name="QELPayment" component={QELPayment} />
        <Stack.Screen name="QELAddCardModal" component={QELAddCardModal} />
        <Stack.Screen name="QELUpdateCardModal" component={QELUpdateCardModal} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
};
type App = Awaited<ReturnType<typeof startMemberApp>>;

test('an expired default card is not selected when a member chooses the default', async () => {
  await startAccount('QELUpdateCardModal', async ({ dispatch, setClock }) => {
    // The default-card page does not load the wallet itself, so the cards must be in the store
    // before it opens. The clock moves on only afterwards, past the expiry of 12/2029.
    await dispatch(getCardsThunk());
    setClock('2030-01-08T18:00:00.000Z');
  });
  await press(t('updateCardModal.saveDefault'));
  await screen.findByText(t('paymentDetails.noSelectedCardWarning'));
});

test('a new card and a new default show in the account at once, even if reads still come from an old copy', async () => {
  await startAccount('QELPayment', () => readFromOldCopy('user/wallet'));
  await press(t('paymentDetails.addNewCard'));
  await enter({ ...visa, 'Card Number': '3056 9309 0259 04' });
  await press('Add Card');
  await press(t('paymentDetails.changeDefault'));
  await fireEvent.press(await screen.findByRole('radio', { name: /5904/ }));
  await press(t('updateCardModal.saveDefault'));
  await screen.findByText(t('paymentDetails.newDefault'));
  // Late reads from the old copy get their chance to overwrite the list before it is checked.
  await act(settled);
  const cards = screen
    .getAllByTestId('qelcarddetail/card-list')
    .map((card) => within(card).queryAllByText(/5904|^default/i).length);
  // Each number counts the texts in a row that contain 5904 or start with "default". The new card
  // is last and has both, and the zeros show that no other row is still marked as default.
  expect(cards).toEqual([0, 0, 2]);
});
