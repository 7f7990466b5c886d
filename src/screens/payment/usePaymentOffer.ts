/*
 * Works out the payments on offer from the cart, the user's lists and the device's wallet. A load
 * runs in two steps, first the restaurant's methods if the cart has none, then cards, wallet and
 * gift cards side by side. Lists are taken from the store rather than from the answers, which
 * serve only to detect a failure and, for the methods, to pick the right card request. What is
 * returned is derived anew on each render.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { isOffered } from '@/config/environment';
import { cardName } from '@/config/featuresConstants';
import { fpConsumerWalletFlag } from '@/config/flags';
import { useAppSelector } from '@/hooks/store';
import { useFlag } from '@/hooks/useFlag';
import { useOnChange } from '@/hooks/useOnChange';
import { useOutcomes } from '@/hooks/useOutcomes';
import { useUser } from '@/hooks/useUser';
import { walletAvailable, walletKind } from '@/platform/walletPay';
import { initAvailableBillingSchemeThunk } from '@/store/cart/billingSchemes';
import type { EnteredCard, WalletCard } from '@/types/customer';
import { latest } from '@/utils/latest';
import { distinctCards, hasFreedomPay } from '@/utils/payment';
import { getSelectedStore } from '@/utils/storeSelection';
import { savesCards } from './savesCards';

const ownWallet = walletKind === 'ApplePay' ? cardName.APPLEPAY : cardName.GOOGLEPAY;

/** The payments available for this order, updated when the screen comes to the front. */
export const usePaymentOffer = () => {
  const cart = useAppSelector(({ cartReducer }) => cartReducer);
  const saved = useAppSelector(({ userReducer }) => userReducer.cardsList);
  const entered = useAppSelector(({ guestReducer }) => guestReducer.cardsList);
  const isWalletOn = useFlag(fpConsumerWalletFlag);
  const giftCards = useAppSelector(({ userReducer }) => userReducer.giftCardsList);
  const { getCards, getPlatformCards, getGiftCards } = useUser();
  // Wrapped so that the call resolves to an outcome, whose `ok` is checked in `load`.
  const loadMethods = useOutcomes()(initAvailableBillingSchemeThunk);
  const isFocused = useIsFocused();
  // Passed as an initializer, not called here, so that one instance lasts as long as the screen.
  const [ask] = useState(latest);
  const [hasWallet, setHasWallet] = useState(false);
  const [isLoaded, setLoaded] = useState(false);
  const [failure, setFailure] = useState('');

  // Guests have no token, so neither saved cards nor gift cards are requested for them.
  const isMember = Boolean(cart.user.token);
  const store = getSelectedStore(cart);
  const isAtProcessor = hasFreedomPay(cart.billingschemes, store);
  const load = async () => {
    const isLatest = ask();
    // cards and wallets depend on the restaurant's payment methods
    const methods = cart.billingschemes.length ? undefined : await loadMethods();
    // `isAtProcessor` was computed before the methods arrived, so with an empty cart list it may
    // be out of date here.
    const hasProcessor = methods?.ok ? hasFreedomPay(methods.value.billingschemes, store) : isAtProcessor;
    const [cards, isReady, gifts] = await Promise.all([
      isMember ? (hasProcessor ? getCards() : getPlatformCards()) : undefined,
      isOffered('wallets') && walletAvailable(),
      isMember ? getGiftCards() : undefined,
    ]);
    // Checked after the last await, because a later `load` may start during any of them.
    if (!isLatest()) return;
    setHasWallet(isReady);
    // If both cards and gift cards fail, the message for the cards is shown.
    const [reason = ''] = [methods, cards, gifts].flatMap((loaded) => (loaded?.ok === false ? loaded.message : []));
    setFailure(reason);
    setLoaded(true);
  };
  // Losing focus is a change too, hence the check inside.
  useOnChange([isFocused, isMember, isAtProcessor, cart.cartId], () => {
    if (isFocused) void load();
  });

  // cards kept by the processor work only at restaurants with the processor, and other cards only elsewhere
  const usable = distinctCards(saved).filter(({ token }) => Boolean(token.value) === isAtProcessor);
  // Entered cards are listed only where a new card would not be saved. Either way the array is a
  // fresh one, which the in-place sort needs.
  const cards: (WalletCard | EnteredCard)[] = savesCards(cart, isWalletOn) ? usable : [...entered, ...usable];
  // The device must be ready, the restaurant must use the processor, and its methods must name
  // this wallet.
  const takesWallet = hasWallet && isAtProcessor && cart.billingschemes.some(({ name }) => name === ownWallet);
  return {
    wallet: takesWallet ? ownWallet : undefined,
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
