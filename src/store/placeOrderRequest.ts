/*
 * Prepares and sends the request for an order. Settling the offer's kind may load rewards into the
 * state, so the submission and the billing accounts are built afterwards, both from one state
 * snapshot. The caller stores the submission but hands the accounts straight to the sending step.
 * An empty list of accounts is not refused here; the caller checks for it before sending.
 */
import { orderingPlatformAPI } from '@/services/orderingPlatform';
import type { BillingAccount } from '@/types/payment';
import { appliedOffer } from '@/utils/offers';
import { phoneUnmask } from '@/utils/phone';
import { getSelectedStore } from '@/utils/storeSelection';
import { chosenPayments, paymentsWithAmount, splitPayments } from './checkout/payments';
import { paymentsForOrderingPlatform } from './checkout/paymentsForOrderingPlatform';
import type { LastOrderContact } from './checkout/slice';
import { getLoyaltyRewardsThunk } from './loyalty/operations';
import type { Submission } from './order/submission';
import type { AppDispatch, RootState } from './state';

/**
 * Loads the member's rewards if the offer on the cart is not known as one. Only that list tells a reward from a deal.
 */
export const ensureCartOfferKind = () => async (dispatch: AppDispatch, getState: () => RootState) => {
  const { cartReducer, loyaltyReducer } = getState();
  // A real deal matches too, so it triggers the load as well; a cart without an offer does not.
  // The outcome is not checked, so a failed load does not stop the order.
  const isUnknown = appliedOffer(cartReducer.Cart, loyaltyReducer.rewards)?.kind === 'deal';
  if (cartReducer.user.token && isUnknown) await dispatch(getLoyaltyRewardsThunk());
};

/** The payments in the platform's form, and the submission to remember. */
export const buildSubmissionAndPayments = (
  state: RootState,
  { firstname, lastname, emailaddress, contactnumber }: LastOrderContact,
) => {
  const { cartReducer, loyaltyReducer } = state;
  const { Cart: cart, billingschemes, groupOrder, user } = cartReducer;
  const payments = paymentsWithAmount(splitPayments(cart.total, chosenPayments(state)));
  // An offer with 200 points gives `loyaltyType` 'rewards' and `pointsSpent` 200. With 0 or no
  // points it gives 'deals' alone, and without an offer `loyalty` stays empty.
  const offer = appliedOffer(cart, loyaltyReducer.rewards);
  const { timeZone, timeZoneUtcOffset } = getSelectedStore(cartReducer) ?? {};
  // `sentAt` is set before the request leaves, and recovery measures the age of a lost order from
  // it.
  const submission: Submission = {
    cartId: cart.cartId,
    locationId: cart.locationId,
    groupOrderId: groupOrder.groupOrderId,
    receivingUser: {
      firstName: firstname,
      lastName: lastname,
      emailAddress: emailaddress,
      contactNumber: phoneUnmask(contactnumber),
    },
    loyalty: {
      ...(offer && { loyaltyType: offer.points ? 'rewards' : 'deals' }),
      ...(offer?.points && { pointsSpent: offer.points }),
    },
    paymentMethods: payments.map(({ paymentType }) => paymentType),
    handover: {
      deliveryMode: cart.deliverymode,
      timeMode: cart.timemode,
      ready: cart.readyTime,
      timeZone,
      timeZoneUtcOffset,
    },
    sentAt: Date.now(),
  };
  const payer = { tip: cart.tip, schemes: billingschemes, isMember: Boolean(user.token) };
  return { submission, accounts: paymentsForOrderingPlatform(payments, payer) };
};

/** Sends the order. A single payment covers the total; several state their amounts. Members need a platform token. */
export const submitOrder = (
  { cartId, loyalty }: Submission,
  contact: LastOrderContact,
  accounts: BillingAccount[],
  authtoken?: string,
) => {
  const person = { usertype: authtoken ? ('user' as const) : ('guest' as const), ...contact, authtoken };
  const [only] = accounts;
  // Two or more accounts go this way. So would none, which guarantees below that `only` exists.
  if (!only || accounts.length > 1) {
    return orderingPlatformAPI.submitSplitOrder(cartId, { ...person, billingaccounts: accounts, ...loyalty });
  }
  // The amounts are taken out because a single payment covers the whole total.
  const { amount, tipportion, ...account } = only;
  return orderingPlatformAPI.submitOrder(cartId, { ...person, ...account });
};
