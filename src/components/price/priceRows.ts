/*
 * Brings a cart or a placed order into one common price shape and turns that shape into rows for
 * display. Both converters yield PriceAmounts, which priceRows and taxAndFeeRows then read without
 * knowing the source. The two row functions ask for the brand on each call, so that a combined row
 * in the price list goes with itemised taxes in the sheet. Labels are text keys, to be translated
 * by whoever renders them.
 */
import { checkAppBrandName } from '@/config/brand';
import { serviceConst } from '@/config/serviceConst';
import type { TextKey } from '@/i18n/translate';
import type { Cart } from '@/types/cart';
import type { OrderDetail } from '@/types/order';
import type { Reward } from '@/types/rewards';
import { sumPrices, toCents } from '@/utils/money';
import { appliedOffer } from '@/utils/offers';
import type { OrderDiscountValues } from './offerRow';

/** The parts of a price. */
export type PriceAmounts = Pick<
  Cart,
  'subTotal' | 'taxes' | 'taxesAndFees' | 'fees' | 'deliveryFee' | 'deliverymode' | 'tip' | 'total'
> & { offer?: OrderDiscountValues };

/** `rewards` are those that the member can get. */
export const priceAmountsOfCart = (cart: Cart, rewards: readonly Reward[]): PriceAmounts => {
  const offer = appliedOffer(cart, rewards);
  const savedCents = toCents(cart.discount);
  const [firstDiscount] = cart.discounts;
  // An offer that saves nothing yet still passes, and is shown with 0 cents. Only a cart with
  // neither offer nor discount is returned as it is.
  if (!offer && savedCents === 0) return cart;
  // A discount without a matching offer is treated as a promo worth 0 points.
  const { kind = 'promo', label = '', points = 0 } = offer ?? {};
  // The fallback uses || so that an empty description also gives way to the offer's own label.
  return { ...cart, offer: { kind, label: firstDiscount?.description || label, points, savedCents } };
};

/** Reads only the order, because the cart may have another offer by now. */
export const priceAmountsOfOrder = ({ salesTax, deliveryFees, deliveryMode, ...order }: OrderDetail): PriceAmounts => {
  const { discount, discounts, pointsSpent: points } = order;
  // Unlike in a cart, an order's offer is left out unless it saved at least one cent.
  const savedCents = toCents(discount);
  const label = discounts[0]?.description ?? '';
  // The order has one tax sum, so it becomes a single tax without a label. Fields with other names
  // in the order were taken out of the spread and are set here under the cart's names.
  return {
    ...order,
    taxes: [{ label: '', tax: salesTax }],
    deliveryFee: deliveryFees,
    deliverymode: deliveryMode,
    offer: savedCents > 0 ? { kind: points > 0 ? 'reward' : 'promo', label, points, savedCents } : undefined,
  };
};

export interface PriceRowValues {
  label: TextKey;
  amount: number;
  /** A sheet explains it. */
  hasDetails?: boolean;
}

/** The rows above the total. The grill brand combines taxes and fees. */
export const priceRows = (price: PriceAmounts): PriceRowValues[] => {
  const { subTotal, taxesAndFees, deliveryFee, deliverymode, tip } = price;
  const taxes = taxOf(price);
  // Where taxes and fees are separate, the fees are the remainder of taxesAndFees, so both rows
  // together match that sum: 1.16 with 0.80 of taxes leaves 0.36.
  const rows: PriceRowValues[] = [
    { label: 'priceList.subTotal', amount: subTotal },
    ...(checkAppBrandName('doviks')
      ? [{ label: 'priceList.taxesAndFee', amount: taxesAndFees, hasDetails: true } as const]
      : [
          { label: 'priceList.taxes', amount: taxes } as const,
          { label: 'priceList.fees', amount: sumPrices([taxesAndFees, -taxes]), hasDetails: true } as const,
        ]),
  ];
  // A pickup never shows this row, even if the price carries a delivery fee.
  if (deliverymode !== serviceConst.pickupMode && toCents(deliveryFee) > 0)
    rows.push({ label: 'priceList.deliveryFee', amount: deliveryFee });
  if (toCents(tip) > 0) rows.push({ label: 'priceList.tip', amount: tip });
  return rows;
};

export interface TaxOrFeeValues {
  label: 'priceList.taxes' | 'priceList.convenienceFee' | 'priceList.serviceFee';
  /** What the fee is for. */
  message?: TextKey;
  /** One for each tax. */
  amounts: readonly number[];
}

/** The rows of the sheet about taxes and fees. The smoothie brand shows only the fees. */
export const taxAndFeeRows = ({ taxes, fees, deliverymode }: PriceAmounts): TaxOrFeeValues[] => {
  const isService = ({ description }: PriceAmounts['fees'][number]) => description.includes(serviceConst.serviceFee);
  const isDelivery = deliverymode === serviceConst.dispatchMode;
  // Only the first fee that is not a service fee is taken, and only for a delivery.
  const convenience = isDelivery ? fees.find((fee) => !isService(fee)) : undefined;
  const service = fees.find(isService);
  // The sequence here is the one on the screen. Rows that do not apply are falsy and are filtered
  // out below.
  const rows: (TaxOrFeeValues | false | undefined)[] = [
    checkAppBrandName('doviks') && { label: 'priceList.taxes', amounts: taxes.map(({ tax }) => tax) },
    convenience && {
      label: 'priceList.convenienceFee',
      message: 'priceList.convenienceFeeMessage',
      amounts: [convenience.amount],
    },
    service && { label: 'priceList.serviceFee', message: 'priceList.serviceFeeMessage', amounts: [service.amount] },
  ];
  return rows.filter((row) => !!row);
};

const taxOf = ({ taxes }: PriceAmounts) => sumPrices(taxes.map(({ tax }) => tax));
