import { randomInt } from 'node:crypto';
import type { CartReward } from '../../src/types/cart.ts';
import type { Account } from '../accounts/accounts.ts';
import { ApiError } from '../apiError.ts';
import type { AppliedOffer, CartDatabase, Owner } from './cartDatabase.ts';

/** The offer for a promo code, which can also be the member's own code for banked dollars. */
export const promoOffer = (code: string, { userId }: Owner, member?: Account): AppliedOffer => {
  const { coupon } = member ?? {};
  if (coupon?.code === code) {
    const label = 'Banked Rewards Coupon';
    const reward = { ...save2, membershipid: userId ?? 0, externalreference: code, label, value: coupon.dollars };
    return { reward, points: 0 };
  }
  if (code.toUpperCase() === 'OLDCODE') throw new ApiError('400.13', 'This code has expired.');
  if (code.toUpperCase() !== 'SAVE2') throw new ApiError('400.13', 'This code is not valid.');
  return { reward: { ...save2, membershipid: userId ?? 0 }, points: 0 };
};

/** Turns banked dollars into a promo code. A previous, unused code ends, and its dollars are returned. */
export const issueCoupon = (database: CartDatabase, member: Account, dollars: number) => {
  const { banked } = member.balance;
  const returned = member.coupon?.dollars ?? 0;
  if (!Number.isInteger(dollars) || dollars < 1 || dollars > banked.available + returned) {
    throw new ApiError('400.31', 'You do not have enough banked dollars.');
  }
  banked.available += returned - dollars;
  endCoupon(database, member);
  database.lastNumber += 1;
  member.coupon = { code: `BANK${randomInt(100_000, 1_000_000)}`, dollars };
  return member.coupon;
};

/** Ends the member's promo code for banked dollars, and removes it from all carts. */
export const endCoupon = (database: CartDatabase, member: Account) => {
  const { coupon } = member;
  if (!coupon) return;
  for (const cart of database.carts.values()) {
    if (cart.offer?.reward.externalreference === coupon.code) cart.offer = undefined;
  }
  member.coupon = undefined;
};

const save2: CartReward = {
  membershipid: 0,
  reference: 'promo',
  rewardid: 90,
  externalreference: '',
  label: 'SAVE2: $2 off',
  type: 'promo',
  value: 2,
  applied: true,
  quantityavailable: 1,
  quantityapplied: 1,
  description: '$2 off your order.',
  fineprint: 'One code per order.',
  imageurl: '',
  expirationdate: '20301231 23:59',
  items: [],
  categories: [],
};
