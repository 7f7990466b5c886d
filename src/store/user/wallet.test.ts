/*
 * Runs the wallet thunks in a test app and checks what ends up in the store: cards, gift cards,
 * chosen payments, and which calls reached the card processor. Each test starts its own app
 * through startMember, signed in and with a confirmed restaurant. A new card is created at the
 * processor first and then saved by the own service, so several checks compare the cards with the
 * POST and DELETE calls. An arranged answer has to be set before the request it is meant for.
 */
import { waitFor } from '@testing-library/react-native';
import { t } from '@/i18n/translate';
import { locationAllAPI } from '@/services/location';
import { startMemberApp } from '@/testing/startMember';
import { readFromOldCopy, sendTwice } from '@/testing/testApp';
import type { CardForm } from '@/types/customer';
import { distinctCards } from '@/utils/payment';
import { initAvailableBillingSchemeThunk } from '../cart/billingSchemes';
import { beginGroupSetup, createGroupOrderCartThunk, deleteGroupOrderById } from '../cart/groupOperations';
import { addDishToCart } from '../cart/operations';
import { setConfirmedSetup } from '../cart/selection';
import { setUpOrder } from '../cart/setUpOrder';
import { chosenPayments, giftCardPayment, paymentForChoice } from '../checkout/payments';
import { setSelectedPaymentMethod } from '../checkout/slice';
import { addNewCardToConsumerWalletThunk } from './addCard';
import {
  editWalletDefaulterUserThunk,
  getCardsThunk,
  getOloSavedCardsThunk,
  refreshChosenCard,
  removeCardThunk,
} from './cards';
import {
  addGiftCard,
  getGiftCardsThunk,
  giftCardRefusalCodes,
  removeGiftCardThunk,
  validateGiftCardPinThunk,
} from './giftCards';

/**
 * Returns the app with short readers on top. They are functions, so each call reads the state of
 * that moment; a value read before a dispatch would stay old.
 */
const startMember = async () => {
  const app = await startMemberApp();
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  app.dispatch(setConfirmedSetup({ store: central }));
  await app.signIn();
  // A default card reads '1111*', so one comparison covers both the order of the cards and which
  // one is the default.
  const marked = (isDefault: boolean) => (isDefault ? '*' : '');
  return {
    ...app,
    cards: () => app.user().cardsList.map((card) => card.metadata.last4 + marked(card.default)),
    giftCards: () => app.user().giftCardsList.map(({ extra }) => extra.metadata.lastfour),
    payments: () => app.getState().checkoutReducer.selectedpaymentmethod,
    // The capital T tells the processor's path from the own service's user/wallet/token. Other
    // requests give an empty array, which flatMap drops, so the result is the processor's methods
    // in order.
    processorCalls: () =>
      app.control.requests().flatMap(({ method, path }) => (path.includes('/wallet/Token') ? method : [])),
  };
};

const amex: CardForm = {
  cardName: 'Ada Lovelace',
  cardNumber: '3782 822463 10005',
  expiryDate: '08 / 31',
  cvv: '1234',
  zipCode: '68001',
  isDefault: true,
};

test('a card is saved at the processor, pays, and is removed', async () => {
  const { dispatch, getState, user, cards, payments } = await startMember();
  // the new card is there without another look at the list, which may come from an old copy
  readFromOldCopy('user/wallet');
  await dispatch(getCardsThunk());
  expect(cards()).toEqual(['1111*', '4444']);
  const added = await dispatch(addNewCardToConsumerWalletThunk(amex));
  if (!added.ok) throw new Error(added.message);
  // The form's '08 / 31' comes back as month 8 and year 2031, and the nickname joins the holder's
  // name with the card's type.
  expect(added.value).toMatchObject({ nickname: 'Ada Lovelace american-express', metadata: { month: 8, year: 2031 } });
  expect(cards()).toEqual(['1111', '4444', '0005*']);

  const [visa] = user().cardsList;
  // The default goes back to the first card, so that the removal below takes away a card that is
  // not the default.
  if (visa) await dispatch(editWalletDefaulterUserThunk(visa));
  dispatch(setSelectedPaymentMethod([{ paymentType: 'creditcardtoken', amount: 5, cardTokenDetail: added.value }]));
  await dispatch(refreshChosenCard());
  expect(chosenPayments(getState())).toHaveLength(1);
  await dispatch(removeCardThunk(added.value));
  // Removing the card also clears the payment that used it; a choice left behind would point to a
  // card that is gone.
  expect([cards(), payments()]).toEqual([['1111*', '4444'], []]);
  expect(user().profilePaymentList).toEqual(user().cardsList);
});

test('a card that was saved twice is shown once, and removed completely', async () => {
  const { dispatch, user } = await startMember();
  sendTwice('user/wallet/token');
  const added = await dispatch(addNewCardToConsumerWalletThunk(amex));
  if (!added.ok) throw new Error(added.message);
  await dispatch(getCardsThunk());
  const shown = () => distinctCards(user().cardsList).map(({ metadata }) => metadata.last4);
  // Two saved cards and two copies of the new one make 4 entries, of which distinctCards keeps 3.
  expect([user().cardsList.length, shown()]).toEqual([4, ['1111', '4444', '0005']]);
  expect(distinctCards(user().cardsList)).toContainEqual(added.value);
  await dispatch(removeCardThunk(added.value));
  // The fresh list proves that both copies went; removing just one would let 0005 show up again.
  await dispatch(getCardsThunk());
  expect(shown()).toEqual(['1111', '4444']);
});

// Columns: the reason, the card number, the path to refuse and the processor calls expected. Only
// the first row arranges a refusal; in the others the number itself brings it about. A DELETE
// follows when the token was made but the own service did not take it.
test.each([
  ['there is no session with the processor', '4111111111111111', 'payment/consumer/token', []],
  ['the processor refuses it', '4000000000000069', '', ['POST']],
  ['the own service refuses it, which the processor then forgets', '4000000000000127', '', ['POST', 'DELETE']],
])('a card is not saved when %s', async (_, cardNumber, refusing, calls) => {
  const { dispatch, control, cards, processorCalls } = await startMember();
  await dispatch(getCardsThunk());
  if (refusing) control.answer({ method: 'GET', path: refusing, body: { code: '400', message: 'No' } });
  expect(await dispatch(addNewCardToConsumerWalletThunk({ ...amex, cardNumber }))).toMatchObject({ ok: false });
  expect([cards(), processorCalls()]).toEqual([['1111*', '4444'], calls]);
});

test('after lost answers the lists decide: a saved card stays and pays, a removed one is gone', async () => {
  const { dispatch, control, user, cards, giftCards, processorCalls } = await startMember();
  // The service still carries out the request and only the answer is lost, as the lists below
  // show.
  const lose = (method: string, path: string) => control.answer({ method, path, drop: true });
  await dispatch(getGiftCardsThunk());
  lose('POST', 'user/wallet/token');
  const added = await dispatch(addNewCardToConsumerWalletThunk(amex));
  if (!added.ok) throw new Error(added.message);
  // One POST without a DELETE: the list has the card, so its token must stay.
  expect([cards(), processorCalls()]).toEqual([['1111', '4444', '0005*'], ['POST']]);

  const [visa, mastercard] = user().cardsList;
  const [giftCard] = user().giftCardsList;
  if (!visa || !mastercard || !giftCard) throw new Error('The member has saved cards');
  lose('PUT', 'user/wallet/token');
  expect(await dispatch(editWalletDefaulterUserThunk(visa))).toMatchObject({ ok: true });
  lose('DELETE', 'user/wallet/token');
  lose('DELETE', 'user/wallet/gift');
  // the second time there is nothing to remove
  for (const _ of ['first', 'again']) {
    expect(await dispatch(removeCardThunk(mastercard))).toMatchObject({ ok: true });
    expect(await dispatch(removeGiftCardThunk(giftCard))).toMatchObject({ ok: true });
  }
  expect([cards(), giftCards()]).toEqual([['1111*', '0005'], []]);
});

// With one failure the list still loads, lacks the card, and the token is deleted. With two the
// list fails as well, so the card may have been saved and its token is kept.
test.each([
  ['forgotten when it is not among the cards', 1, ['POST', 'DELETE']],
  ['kept when nobody can tell', 2, ['POST']],
])('after a lost answer a card at the processor is %s', async (_, failures, calls) => {
  const { dispatch, control, processorCalls } = await startMember();
  control.answer({ method: 'POST', path: 'user/wallet/token', status: 500 });
  if (failures > 1) control.answer({ method: 'GET', path: 'user/wallet', status: 500 });
  expect(await dispatch(addNewCardToConsumerWalletThunk(amex))).toMatchObject({ ok: false });
  expect(processorCalls()).toEqual(calls);
});

test('a card that the service saves after the time limit can pay, and a retry does not show it twice', async () => {
  const { dispatch, user, processorCalls } = await startMember();
  const network = globalThis.fetch;
  const late: (() => Promise<unknown>)[] = [];
  globalThis.fetch = async (...call) => {
    // Holds back only the first save: once late has an entry, further saves go straight through.
    // The caller sees a network error while the request waits to be sent.
    if (!/user\/wallet\/token/.test(String(call[0])) || late.length) return network(...call);
    late.push(() => network(...call));
    throw new TypeError('Network request failed');
  };
  expect(await dispatch(addNewCardToConsumerWalletThunk(amex))).toMatchObject({ ok: false });
  expect(await dispatch(addNewCardToConsumerWalletThunk(amex))).toMatchObject({ ok: true });
  for (const arrive of late) await arrive();
  await dispatch(getCardsThunk());
  // No DELETE after the first failure, unlike after a status 500: the held request may still be
  // carried out and needs its token.
  expect(processorCalls()).toEqual(['POST', 'POST']);
  expect(user().cardsList).toHaveLength(4);
  expect(distinctCards(user().cardsList).map(({ metadata }) => metadata.last4)).toEqual(['1111', '4444', '0005']);
});

test('the ordering platform’s cards are offered only at its checkout, and stay chosen when the account loads the others', async () => {
  const { dispatch, getState, control, user, cards } = await startMember();
  await dispatch(getCardsThunk());
  const kept = { ref: '1', billingAccountIdString: '77', month: 5, year: 2030, last4: '0005', cardType: 'Visa' };
  // The entries differ only in billingAccountIdString, and a single card is listed from them.
  const data = [kept, { ...kept, billingAccountIdString: '' }];
  control.answer({ method: 'GET', path: 'paymentMethod=ext1', body: { code: '200', message: 'OK', data } });
  await dispatch(getOloSavedCardsThunk());
  expect([cards(), user().profilePaymentList.length]).toEqual([['0005'], 2]);
  const payment = paymentForChoice(user().cardsList[0]?.id ?? '', [], user().cardsList);
  dispatch(setSelectedPaymentMethod(payment ? [payment] : []));
  await dispatch(getCardsThunk());
  // Loading the account's cards replaces the list from which the payment was chosen, yet the
  // choice must survive.
  expect(chosenPayments(getState())).toEqual([payment]);
});

test('a payment that the restaurant does not accept is not used there, and the member’s own choice is back after a group order', async () => {
  const { dispatch, getState, control, user } = await startMember();
  const [, north] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  await dispatch(addDishToCart({ productId: 'pro-221' }));
  await dispatch(initAvailableBillingSchemeThunk());
  await dispatch(getCardsThunk());
  await dispatch(getGiftCardsThunk());
  const { billingschemes } = getState().cartReducer;
  const chosen = ['Apple Pay', user().cardsList[0]?.id ?? ''].flatMap(
    (choice) => paymentForChoice(choice, billingschemes, user().cardsList) ?? [],
  );
  const choose = () => dispatch(setSelectedPaymentMethod([...chosen, ...user().giftCardsList.map(giftCardPayment)]));
  const paying = () => chosenPayments(getState()).map(({ paymentType }) => paymentType);
  const all = ['digitalwallet', 'creditcardtoken', 'billingaccount'];
  choose();
  expect(paying()).toEqual(all);

  const schemes = [{ id: '1', type: 'creditcard', name: 'Credit Card' }];
  control.answer({ method: 'GET', path: '/paymentmethods', body: { code: '200', message: 'OK', data: { schemes } } });
  await dispatch(beginGroupSetup());
  await dispatch(setUpOrder({ store: north }));
  await dispatch(createGroupOrderCartThunk({ orderName: 'Lunch', hostName: 'A', suggestedTime: '', orderLimit: 0 }));
  // Empty because the group order begins without a choice of its own, not because of the schemes:
  // the same payments count again right after choose().
  expect(paying()).toEqual([]);
  choose();
  // the ways to pay have not been loaded yet
  expect(paying()).toEqual(all);
  // Once the schemes arrive, none of the three types fits the single one on offer, and the choice
  // stops counting.
  await waitFor(() => expect(paying()).toEqual([]));
  await dispatch(deleteGroupOrderById());
  expect(paying()).toEqual(all);
});

test('a gift card is listed once, entered or saved, and gone when it is removed', async () => {
  const { dispatch, user, giftCards, payments } = await startMember();
  await dispatch(addDishToCart({ productId: 'pro-221' }));
  expect(await dispatch(validateGiftCardPinThunk('6000100010001001'))).toEqual({ ok: true, value: true });
  const added = await dispatch(addGiftCard('6000100010001001', '0123'));
  if (!added.ok) throw new Error(added.message);
  await dispatch(getGiftCardsThunk());
  expect(giftCards()).toEqual(['1001']);

  // Chosen as payment first, so that the last check can show that the removal clears it too.
  dispatch(setSelectedPaymentMethod([{ paymentType: 'storedvalue', amount: 5, giftcardDetails: added.value }]));
  for (const giftCard of user().giftCardsList) await dispatch(removeGiftCardThunk(giftCard));
  await dispatch(getGiftCardsThunk());
  expect([giftCards(), payments()]).toEqual([[], []]);
});

test('a refused gift card shows the reason at the right field', async () => {
  const { dispatch, control } = await startMember();
  await dispatch(addDishToCart({ productId: 'pro-221' }));
  const { NUMBER, PIN, EMPTY, KNOWN } = giftCardRefusalCodes;
  // Saved once up front, so the last row below meets a number that is already known.
  await dispatch(addGiftCard('6000100010001002', ''));
  for (const [number, pin, code] of [
    ['6000100010009999', '', NUMBER],
    ['6000100010001001', '9999', PIN],
    ['6000100010001004', '', EMPTY],
    ['6000100010001002', '', KNOWN],
  ] as const) {
    expect(await dispatch(addGiftCard(number, pin))).toMatchObject({ ok: false, code });
  }
  // a failure without a message
  control.answer({ method: 'POST', path: 'retrievebalance', status: 500, body: {} });
  // With an empty body there is no text from the service, so the general message is expected.
  const message = t('serviceErrorMessages.somethingWentWrong');
  expect(await dispatch(addGiftCard('6000100010002001', ''))).toMatchObject({ ok: false, message });
});
