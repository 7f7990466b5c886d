/*
 * Gathers what the guest can pay with from the store, and starts the requests that refresh it. The
 * lists are read from the store on each render, while local state holds only what a load reports:
 * wallet readiness, the first failure and whether a load has finished. Payment methods come first,
 * because they decide which card list is requested. Cards and the wallet are then narrowed to what
 * the selected restaurant takes.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { isServiceAvailable } from '@/config/environment';
import { cardName } from '@/config/featuresConstants';
import { fpConsumerWalletFlag } from '@/config/flags';
import { useAppSelector } from '@/hooks/store';
import { useCart } from '@/hooks/useCart';
import { useFlag } from '@/hooks/useFlag';
import { useOnChange } from '@/hooks/useOnChange';
import { useUser } from '@/hooks/useUser';
import { isWalletAvailable, walletKind } from '@/platform/walletPay';
import { hasJustChangedAccount } from '@/services/http';
import type { EnteredCard, WalletCard } from '@/types/customer';
import { distinctCards, hasFreedomPay } from '@/utils/payment';
import { getSelectedStore } from '@/utils/storeSelection';
import { trackLatest } from '@/utils/trackLatest';
import { canSaveCards } from './canSaveCards';

/**
 * Compared with the names of the restaurant's payment methods below, so it must match them
 * exactly.
 */
const phoneWallet = walletKind === 'ApplePay' ? cardName.APPLEPAY : cardName.GOOGLEPAY;

/** The payments available for this order, updated when the screen comes to the front. */
export const useAvailablePayments = () => {
  const cart = useAppSelector(({ cartReducer }) => cartReducer);
  const savedCards = useAppSelector(({ userReducer }) => userReducer.cardsList);
  const enteredCards = useAppSelector(({ guestReducer }) => guestReducer.cardsList);
  const isWalletOn = useFlag(fpConsumerWalletFlag);
  const giftCards = useAppSelector(({ userReducer }) => userReducer.giftCardsList);
  const {
    getCardsThunk: getCards,
    getOloSavedCardsThunk: getPlatformCards,
    getGiftCardsThunk: getGiftCards,
  } = useUser();
  const { initAvailableBillingSchemeThunk: getBillingSchemes } = useCart();
  const isFocused = useIsFocused();
  // React calls the initializer once, so all loads of this screen share one tracker.
  const [startRequest] = useState(trackLatest);
  const [hasWallet, setHasWallet] = useState(false);
  const [isLoaded, setLoaded] = useState(false);
  const [failure, setFailure] = useState('');

  const isMember = Boolean(cart.user.token);
  const store = getSelectedStore(cart);
  const isAtProcessor = hasFreedomPay(cart.billingschemes, store);
  const load = async () => {
    const isLatest = startRequest();
    // cards and wallets depend on the restaurant's payment methods
    const methods = cart.billingschemes.length ? undefined : await getBillingSchemes();
    // This closure still sees the cart from before the request, so fresh methods are read from the
    // answer. If they were not requested or failed, the value from the render stands.
    const hasProcessor = methods?.ok ? hasFreedomPay(methods.value.billingschemes, store) : isAtProcessor;
    const [loadedCards, isWalletReady, loadedGiftCards] = await Promise.all([
      isMember ? (hasProcessor ? getCards() : getPlatformCards()) : undefined,
      isServiceAvailable('wallets') && isWalletAvailable(),
      isMember ? getGiftCards() : undefined,
    ]);
    // A newer load has begun while this one waited, so its result must not overwrite the newer
    // one.
    if (!isLatest()) return;
    setHasWallet(isWalletReady);
    // Skipped and successful requests add nothing, so the first failure wins in the order methods,
    // cards, gift cards. Without one, the empty default clears an earlier message.
    const [reason = ''] = [methods, loadedCards, loadedGiftCards].flatMap((outcome) =>
      outcome?.ok === false ? outcome.message : [],
    );
    setFailure(reason);
    setLoaded(true);
  };
  useOnChange([isFocused, isMember, isAtProcessor, cart.cartId], () => {
    // Right after an account change, a load that has already succeeded is not repeated. A first
    // load, or one after a failure, still runs.
    if (isFocused && !(isLoaded && !failure && hasJustChangedAccount())) void load();
  });

  // cards kept by the processor work only at restaurants with the processor, and other cards only elsewhere
  const usableCards = distinctCards(savedCards).filter(({ token }) => Boolean(token.value) === isAtProcessor);
  // Both branches are new arrays, so the sort below, which works in place, leaves the store's
  // lists untouched.
  const cards: (WalletCard | EnteredCard)[] = canSaveCards(cart, isWalletOn)
    ? usableCards
    : [...enteredCards, ...usableCards];
  const takesWallet = hasWallet && isAtProcessor && cart.billingschemes.some(({ name }) => name === phoneWallet);
  return {
    wallet: takesWallet ? phoneWallet : undefined,
    /** The default card first. */
    cards: cards.sort((one, other) => Number(other.default) - Number(one.default)),
    /** Undefined if the restaurant accepts none. */
    giftCards: cart.billingschemes.some(({ type }) => type === 'giftcard') ? giftCards : undefined,
    schemes: cart.billingschemes,
    isLoaded,
    /** Why payments are missing. */
    failure,
    reload: load,
  };
};
