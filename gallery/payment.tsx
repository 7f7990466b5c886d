/*
 * Shows the payment section, the payment screens and the failure sheet in the states a customer
 * can bring about. `pageAfter` makes most of these pages: it connects the session to the store,
 * runs a preparation, and renders the content when that has finished. The preparations dispatch
 * the app's own operations and build on `fillCart`, adding a guest card, a sign-in or selected
 * payments.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';
import { useStore } from 'react-redux';
import { connectSessionToStore } from '@/app/start';
import { QELCardIcon } from '@/components/price/QELCardIcon';
import { checkAppBrandName } from '@/config/brand';
import { useAppDispatch } from '@/hooks/store';
import { useOnChange } from '@/hooks/useOnChange';
import { useSheet } from '@/hooks/useSheet';
import { QELPaymentSection } from '@/screens/checkout/QELPaymentSection';
import { QELPaymentUnsuccessfulModal } from '@/screens/checkout/QELPaymentUnsuccessfulModal';
import { PaymentCardLabel } from '@/screens/payment/PaymentCardLabel';
import { QELAddCardModal } from '@/screens/payment/QELAddCardModal';
import { QELPaymentInfo } from '@/screens/payment/QELPaymentInfo';
import { initializeFeatureConfig } from '@/services/featureConfig';
import { addDishToCart } from '@/store/cart/operations';
import { moveCartToRestaurant } from '@/store/cart/setUpOrder';
import { giftCardPayment } from '@/store/checkout/payments';
import { setSelectedPaymentMethod } from '@/store/checkout/slice';
import { setGuestCardsList } from '@/store/guest/slice';
import { searchStores } from '@/store/location/searchStores';
import type { AppDispatch } from '@/store/state';
import type { AppStore } from '@/store/store';
import { signInUserWithMailPassword } from '@/store/user/signIn';
import type { EnteredCard } from '@/types/customer';
import type { SelectedPayment } from '@/types/payment';
import { Example } from './Example';

/** Adds a dish to a cart. The second restaurant (`index` 1) takes no Apple Pay or Google Pay. */
export const fillCart = async (dispatch: AppDispatch, index = 0) => {
  // A failure here is swallowed, so the cart is filled even when the feature configuration cannot
  // be loaded.
  await initializeFeatureConfig().catch(() => {});
  const outcome = await searchStores('all');
  // Undefined after a failed search or when the list is shorter than `index` requires. The move is
  // then skipped, but the dish is still added.
  const store = outcome.ok ? outcome.value[index] : undefined;
  // Awaited so that the cart has its restaurant before the dish is added to it.
  if (store) await dispatch(moveCartToRestaurant(store));
  // The product id depends on the brand: 'pro-121' for pomelin, 'pro-221' otherwise.
  await dispatch(addDishToCart({ productId: checkAppBrandName('pomelin') ? 'pro-121' : 'pro-221' }));
};

/** A page whose content appears after `prepare` has set up the store. */
export const pageAfter = (prepare: (dispatch: AppDispatch) => Promise<unknown>, content: () => ReactNode) => () => {
  // `pageAfter` returns a component, so these hooks belong to each mounted page. Call `pageAfter`
  // at module level: a call during a render would make a new component type each time and lose the
  // ready state.
  const store = useStore.withTypes<AppStore>()();
  const dispatch = useAppDispatch();
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    // Comes before `prepare`, so that a sign-in made there finds the session already connected to
    // this store.
    connectSessionToStore(store);
    // If `prepare` rejects, `setReady` is not reached and the page stays blank. `prepare` is no
    // dependency, because it is fixed when `pageAfter` is called.
    void prepare(dispatch).then(() => setReady(true));
  }, [store, dispatch]);
  // `content` is called as a plain function, and not until the page is ready. It must not use
  // hooks itself, since their number would change between renders; hooks belong in the components
  // it returns.
  return isReady && content();
};

/**
 * The last four digits also serve as the id, so cards shown together need different ones. The
 * month is fixed at 5: 2040 gives a card that expires in May 2040, while 2023 gives one whose date
 * has passed.
 */
const cardOf = (last4: string, year: number, type: EnteredCard['token']['type'], isDefault = false): EnteredCard => ({
  id: last4,
  nickname: '',
  default: isDefault,
  type: 'credit',
  metadata: { name: 'Mari Holt', month: 5, year, last4, cardNumber: '', cvv: '' },
  token: { value: '', type, expiration: '' },
  billing: { zip: '' },
  createdAt: '',
  updatedAt: '',
});

/**
 * Pairs a card with a gift card that holds 1.25, so the section has to show two payments at once.
 */
const payments: SelectedPayment[] = [
  { paymentType: 'creditcard', amount: 0, cardDetail: cardOf('1111', 2040, 'Visa') },
  giftCardPayment({ accountid: 1, extra: { metadata: { lastfour: '1001', balance: 1.25 } } }),
];

/** The checkout's payment section in all its states. */
const SectionPage = () => (
  <>
    <Example name="QELCardIcon">
      <View style={{ flexDirection: 'row', gap: 8 }}>
        {['visa', 'mastercard', 'amex', 'discover', 'Apple Pay', 'Google Pay', 'giftcard'].map((type) => (
          <QELCardIcon key={type} type={type} />
        ))}
      </View>
    </Example>
    <Example name="PaymentCardLabel">
      <PaymentCardLabel card={cardOf('1111', 2040, 'Visa', true)} />
      <PaymentCardLabel card={cardOf('4444', 2023, 'Mastercard', true)} />
    </Example>
    <Example name="QELPaymentSection">
      <QELPaymentSection />
      <QELPaymentSection isPaymentSelected={false} />
      <QELPaymentSection isPaymentFailed isExpired exceededAmountStatus />
    </Example>
  </>
);

const FailurePage = () => {
  const sheet = useSheet<string>();
  // Nothing else on this page opens the sheet, so the page does it itself.
  useOnChange([], () => void sheet.show(''));
  return <QELPaymentUnsuccessfulModal sheet={sheet} />;
};

const startAsGuest = async (dispatch: AppDispatch) => {
  await fillCart(dispatch);
  dispatch(
    setGuestCardsList({
      cardName: 'Mari Holt',
      cardNumber: '5555 5555 5555 4444',
      expiryDate: '05 / 40',
      cvv: '123',
      zipCode: '68001',
      isDefault: false,
    }),
  );
};

/**
 * Signs in first and fills the cart afterwards, so the cart belongs to the member's session from
 * its first dish.
 */
const startAsMember = async (dispatch: AppDispatch) => {
  await dispatch(signInUserWithMailPassword({ email: 'member@example.com', password: 'Passw0rd!' }, 'Sign In'));
  await fillCart(dispatch);
};

const selectPayments = async (dispatch: AppDispatch) => {
  await fillCart(dispatch);
  dispatch(setSelectedPaymentMethod(payments));
};

/**
 * The height equals that of the window in which run.ts takes its pictures. The negative margin
 * extends the content by 20 on each side, so that a whole screen can reach the edges.
 */
const fullScreen = (content: ReactNode) => <View style={{ height: 865, margin: -20 }}>{content}</View>;

/**
 * 'payment' shows the section with the store as it is, and 'payment-chosen' shows the same section
 * after two payments are selected. 'payment-first' fills the cart at the second restaurant and
 * adds no card.
 */
export const paymentPages = {
  payment: SectionPage,
  'payment-chosen': pageAfter(selectPayments, () => <SectionPage />),
  'payment-guest': pageAfter(startAsGuest, () => fullScreen(<QELPaymentInfo />)),
  'payment-first': pageAfter(
    (dispatch) => fillCart(dispatch, 1),
    () => fullScreen(<QELPaymentInfo />),
  ),
  'payment-member': pageAfter(startAsMember, () => fullScreen(<QELPaymentInfo />)),
  'payment-card': pageAfter(startAsMember, () => fullScreen(<QELAddCardModal />)),
  'payment-failed': FailurePage,
};
