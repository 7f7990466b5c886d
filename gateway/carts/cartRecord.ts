/*
 * Derives a cart's totals, fees and ready time from its stored lines and choices. `cartRecord`
 * takes the subtotal, asks `unmetOfferTerm` whether the offer counts, and then builds tax, fees
 * and total on both. Sums are kept in cents and divided by 100 for the answer. The stored cart
 * isn't changed, so each call calculates anew from the current lines and clock.
 */
import { randomUUID } from 'node:crypto';
import type { Cart, CustomField, Fee } from '../../src/types/cart.ts';
import type { OfferTerms } from '../accounts/offerSeeds.ts';
import { termsOf } from '../accounts/offers.ts';
import type { Store } from '../stores/stores.ts';
import { addMinutes, storeTime, weekdayOf } from '../stores/storeTime.ts';
import type { CartDatabase, Owner, StoredCart } from './cartDatabase.ts';
import { percentOf, sumCents, toCents } from './cents.ts';

/** In percent of the subtotal. */
const TAX = 8.25;
const SERVICE_FEE = 3;
/** In cents. */
const CONVENIENCE_FEE = 199;
const DELIVERY_FEE = 399;
const DELIVERY_FEE_IN_CALIFORNIA = 699;

/**
 * `changedAt` starts at 0 and `cartError` measures the lifetime from it, so `createCart` calls
 * `markChanged` before it stores the cart.
 */
export const emptyCart = (owner: Owner, store: Store): StoredCart => ({
  id: randomUUID(),
  owner,
  store,
  lines: [],
  isReversed: false,
  deliveryMode: 'pickup',
  tip: 0,
  reportedLines: [],
  changedAt: 0,
  lastUse: 0,
});

/** How long a restaurant needs for an order, with its delivery. */
export const minutesUntilReady = (deliveryMode: StoredCart['deliveryMode']) => (deliveryMode === 'dispatch' ? 40 : 15);

type WithClock = Pick<CartDatabase, 'clock'>;

const subTotalOf = ({ lines }: StoredCart) => sumCents(lines.map(({ totalcost }) => totalcost));

/** The first condition of its offer that the cart does not meet. */
export const unmetOfferTerm = ({ clock }: WithClock, cart: StoredCart): keyof OfferTerms | undefined => {
  // Without an offer there are no terms and the minimum is 0, so nothing is unmet.
  const { offer, lines, store, desiredTime } = cart;
  const { products, weekday, minimum = 0 } = (offer && termsOf(offer.reward)) ?? {};
  if (products && !lines.some(({ productId }) => products.includes(productId))) return 'products';
  // A scheduled cart is judged by the day it is ordered for, not by today.
  if (weekday && weekdayOf(desiredTime ?? storeTime(store, clock.now())) !== weekday) return 'weekday';
  // The minimum applies to the subtotal before the discount, and reaching it exactly is enough.
  return subTotalOf(cart) < toCents(minimum) ? 'minimum' : undefined;
};

/** The cart as the cart service sends it, with all totals. */
export const cartRecord = ({ clock }: WithClock, cart: StoredCart): Cart => {
  const { store, lines, deliveryMode, desiredTime, offer } = cart;
  const isDelivery = deliveryMode === 'dispatch';
  const subTotal = subTotalOf(cart);
  // an offer that the validation refuses saves nothing
  const discount = offer && !unmetOfferTerm({ clock }, cart) ? Math.min(toCents(offer.reward.value), subTotal) : 0;
  const isEmpty = lines.length === 0;

  // The discount lowers the tax but not the service fee. With a subtotal of 2000 and a discount of
  // 400, the tax is 8.25% of 1600, which is 132, and the service fee is 3% of 2000, which is 60.
  const tax = percentOf(subTotal - discount, TAX);
  const serviceFee = percentOf(subTotal, SERVICE_FEE);
  const fees = isEmpty
    ? []
    : [...(isDelivery ? [convenienceFee] : []), { ...serviceFeeText, amount: serviceFee / 100 }];
  // Fee amounts are in dollars, so `sumCents` turns them back into cents before the tax is added.
  const taxesAndFees = isEmpty ? 0 : tax + sumCents(fees.map(({ amount }) => amount));
  // The restaurant's state decides, not that of the delivery address.
  const fullDeliveryFee = store.state === 'CA' ? DELIVERY_FEE_IN_CALIFORNIA : DELIVERY_FEE;
  const deliveryFee = isDelivery && !isEmpty ? fullDeliveryFee : 0;
  // A stored tip doesn't count while the restaurant takes none, for example after a transfer.
  const tip = store.takesTips && !isEmpty ? toCents(cart.tip) : 0;

  // An offer with an unmet term stays listed, with a discount of "0.00".
  return {
    cartId: cart.id,
    locationId: store.vxltId,
    products: lines,
    subTotal: subTotal / 100,
    total: (subTotal - discount + taxesAndFees + deliveryFee + tip) / 100,
    tip: tip / 100,
    deliveryFee: deliveryFee / 100,
    taxes: isEmpty ? [] : [{ label: 'Estimated Tax', tax: tax / 100 }],
    fees,
    taxesAndFees: taxesAndFees / 100,
    discount: (discount / 100).toFixed(2),
    discounts: offer ? [{ description: offer.reward.label }] : [],
    promotion: offer?.reward.reference === 'promo' ? [{ discount: discount / 100 }] : [],
    appliedrewards: offer ? [offer.reward] : [],
    allowsTip: store.takesTips,
    deliverymode: deliveryMode,
    timemode: desiredTime ? 'schedule' : 'asap',
    readyTime: desiredTime ?? addMinutes(storeTime(store, clock.now()), minutesUntilReady(deliveryMode)),
    ...(desiredTime && { desiredTime }),
    ...(isDelivery && cart.deliveryAddress && { deliveryAddress: addressOf(cart.deliveryAddress) }),
    customfields: vehicleFields(cart.vehicle),
  };
};

const convenienceFee: Fee = {
  amount: CONVENIENCE_FEE / 100,
  description: 'Convenience Fee',
  note: 'Helps bring your order to you.',
};

const serviceFeeText = { description: 'Service Fee', note: 'Helps pay for app and website.' };

/**
 * Without a vehicle the three fields are still sent, with empty values. Ids follow the order of
 * the entries: 100001 for Make, 100003 for Color.
 */
const vehicleFields = ({ make = '', model = '', color = '' }: Partial<StoredCart['vehicle']> = {}) =>
  Object.entries({ Make: make, Model: model, Color: color }).map(
    ([label, value], index): CustomField => ({
      id: 100001 + index,
      label,
      value,
      isrequired: false,
      scope: 'curbsidepickupordersonly',
      validationregex: '',
    }),
  );

/**
 * Filtering out an empty second address line avoids a trailing comma.
 */
const addressOf = ({ address1, address2, city, postalCode, building }: NonNullable<StoredCart['deliveryAddress']>) => ({
  address: [address1, address2].filter(Boolean).join(', '),
  city,
  postalCode,
  building,
});
