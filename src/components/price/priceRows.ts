import { serviceConst } from '@/config/serviceConst';
import { type TextKey, t } from '@/i18n/translate';
import type { Cart } from '@/types/cart';
import type { OrderDetail } from '@/types/order';
import type { Reward } from '@/types/rewards';
import { checkAppBrandName } from '@/utils/brand';
import { formatPrice, sumPrices, toCents } from '@/utils/money';
import { offerOn } from '@/utils/offers';

/** What a price is made of. */
export type Price = Pick<
  Cart,
  'subTotal' | 'taxes' | 'taxesAndFees' | 'fees' | 'deliveryFee' | 'deliverymode' | 'tip' | 'total' | 'discounts'
> & {
  /** What the offer takes off, in dollars. */
  discount: number | string;
  /** What it costs in points. */
  pointsSpent?: number;
};

/** `rewards` are those that the member can have. */
export const priceOfCart = (cart: Cart, rewards: readonly Reward[]): Price => ({
  ...cart,
  pointsSpent: offerOn(cart, rewards)?.points,
});

export const priceOfOrder = ({ salesTax, deliveryFees, deliveryMode, ...order }: OrderDetail): Price => ({
  ...order,
  taxes: [{ label: '', tax: salesTax }],
  deliveryFee: deliveryFees,
  deliverymode: deliveryMode,
});

export interface PriceRow {
  label: TextKey;
  amount: number;
  /** A sheet tells what it consists of. */
  hasDetails?: boolean;
}

/** The offer that makes an order cheaper, above all other rows: "Free side, -200 pts" and "-$2.50". */
export const discountRow = ({ discount, discounts, pointsSpent = 0 }: Price) => {
  if (toCents(discount) === 0) return undefined;
  const points = pointsSpent > 0 && t('Rewards.rewardPts', { points: pointsSpent });
  const title = [discounts[0]?.description, points].filter(Boolean).join(', ');
  return { title: title || t('priceList.promoApplied'), amount: `-${formatPrice(discount)}` };
};

/** The rows above the total. The grill brand tells taxes and fees as one. */
export const priceRows = (price: Price): PriceRow[] => {
  const { subTotal, taxesAndFees, deliveryFee, deliverymode, tip } = price;
  const taxes = taxOf(price);
  const rows: PriceRow[] = [
    { label: 'priceList.subTotal', amount: subTotal },
    ...(checkAppBrandName('doviks')
      ? [{ label: 'priceList.taxesAndFee', amount: taxesAndFees, hasDetails: true } as const]
      : [
          { label: 'priceList.taxes', amount: taxes } as const,
          { label: 'priceList.fees', amount: sumPrices([taxesAndFees, -taxes]), hasDetails: true } as const,
        ]),
  ];
  if (deliverymode !== serviceConst.pickupMode && toCents(deliveryFee) > 0)
    rows.push({ label: 'priceList.deliveryFee', amount: deliveryFee });
  if (toCents(tip) > 0) rows.push({ label: 'priceList.tip', amount: tip });
  return rows;
};

export interface FeeRow {
  label: TextKey;
  /** What it is used for. */
  message?: TextKey;
  /** One of each tax. */
  amounts: readonly number[];
}

/** What taxes and fees consist of. The smoothie brand's sheet tells the fees alone. */
export const feeRows = ({ taxes, fees, deliverymode }: Price): FeeRow[] => {
  const isService = ({ description }: Price['fees'][number]) => description.includes(serviceConst.serviceFee);
  const isDelivery = deliverymode === serviceConst.dispatchMode;
  const convenience = isDelivery ? fees.find((fee) => !isService(fee)) : undefined;
  const service = fees.find(isService);
  const rows: (FeeRow | false | undefined)[] = [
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

const taxOf = ({ taxes }: Price) => sumPrices(taxes.map(({ tax }) => tax));
