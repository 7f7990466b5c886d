import type { CartReward } from '../../src/types/cart.ts';
import { Refused } from '../refused.ts';
import type { AppliedOffer, Owner } from './cartBook.ts';

/** The offer behind a promo code. */
export const promoOffer = (code: string, { userId }: Owner): AppliedOffer => {
  if (code.toUpperCase() === 'OLDCODE') throw new Refused('400.13', 'This code has expired.');
  if (code.toUpperCase() !== 'SAVE2') throw new Refused('400.13', 'This code is not valid.');
  return { reward: { ...save2, membershipid: userId ?? 0 }, points: 0 };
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
