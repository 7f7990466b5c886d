/*
 * Holds the fixed offers of the gateway as plain data: deals, rewards for points and the terms of
 * use. Nothing here is a date. Deals count in days from the start of the gateway, and `offers.ts`
 * turns these counts into times, filters the deals for a member and builds cart offers. It finds
 * terms again by a deal's id, so the ids must stay unique within each list.
 */
import type { BrandName } from '../state.ts';

/** The conditions under which an offer can be used. */
export interface OfferTerms {
  /** The least subtotal in dollars. */
  minimum?: number;
  /** One of these products must be in the cart. */
  products?: string[];
  /**
   * Left out, the offer works on other days too.
   */
  weekday?: 'monday';
}

export interface OfferSeed {
  id: number;
  name: string;
  description: string;
  fineprint: string;
  /** In dollars. */
  value: number;
  /** A product's number, see `productId`. The offer shows its picture. */
  picturedProduct: number;
  /**
   * Without terms, `termsOf` returns an empty object, so the offer has no conditions.
   */
  terms?: OfferTerms;
}

export interface DealSeed extends OfferSeed {
  /** Both in days since the gateway started. */
  created: number;
  /**
   * The deal disappears as soon as this many days have passed: with 1, it is gone exactly 24 hours
   * after the start.
   */
  expires: number;
  /**
   * If missing, the deal is there for both brands.
   */
  brand?: BrandName;
  /** Only for members of the upper tier. */
  isGold?: true;
}

interface RewardSeed extends OfferSeed {
  /**
   * The price in points. `offerFor` refuses the reward if the member has fewer available.
   */
  points: number;
}

/** The code that unlocks an additional deal. */
export const UNLOCK_CODE = 'UNLOCK1';
/**
 * Guests and members without this id in `unlockedDeals` don't get the deal with this id.
 */
export const UNLOCKED_DEAL = 106;

/**
 * Members see the deals in this order. The gold deals at the end share the fields that `map` adds,
 * while their own `terms`, as in deal 110, are kept.
 */
export const deals: DealSeed[] = [
  {
    id: 101,
    name: '$2 off',
    description: '$2 off orders of $10 or more.',
    fineprint: 'One per order.',
    value: 2,
    picturedProduct: 11,
    terms: { minimum: 10 },
    created: -20,
    expires: 60,
  },
  {
    id: 102,
    name: '$1 off, last call',
    description: 'A dollar off anything. Tomorrow it is gone.',
    fineprint: 'One per order.',
    value: 1,
    picturedProduct: 22,
    created: -20,
    expires: 1,
  },
  {
    id: 103,
    name: '$1.50 off, fresh in',
    description: 'A new deal for a new day: $1.50 off any order.',
    fineprint: 'One per order.',
    value: 1.5,
    picturedProduct: 1,
    created: 0,
    expires: 30,
  },
  {
    id: 104,
    name: 'Dovik Monday side',
    description: 'A side on us, every Monday.',
    fineprint: 'Dovik Monday only: valid for orders on a Monday.',
    value: 2.5,
    picturedProduct: 22,
    terms: { weekday: 'monday' },
    created: -20,
    expires: 90,
    brand: 'doviks',
  },
  {
    id: 105,
    name: 'Free side',
    description: 'Put a side in the cart and we pay for it.',
    fineprint: 'The side must be in the cart.',
    value: 2.5,
    picturedProduct: 21,
    terms: { products: ['pro-121', 'pro-221'] },
    created: -20,
    expires: 45,
  },
  {
    id: UNLOCKED_DEAL,
    name: '$3 off, just for you',
    description: 'You found the code. $3 off any order.',
    fineprint: 'One per order.',
    value: 3,
    picturedProduct: 11,
    created: -5,
    expires: 20,
  },
  ...[
    { id: 107, name: '$4 off, golden', value: 4, picturedProduct: 11, expires: 50 },
    { id: 108, name: 'A drink on the house', value: 2, picturedProduct: 10, expires: 40 },
    { id: 109, name: 'First taste: $2 off what is new', value: 2, picturedProduct: 2, expires: 35 },
    { id: 110, name: '$5 off a feast', value: 5, picturedProduct: 22, terms: { minimum: 30 }, expires: 70 },
  ].map(
    (deal): DealSeed => ({
      ...deal,
      description: 'For gold members only.',
      fineprint: 'One per order.',
      created: -10,
      isGold: true,
    }),
  ),
];

/**
 * A reward's id is also its code in `offerFor`, which searches here before the deals. An id such
 * as 5101 would hide deal 101, whose code is 5000 + 101.
 */
export const rewards: RewardSeed[] = [
  {
    id: 7,
    name: 'Free side',
    description: 'Any side up to $2.50.',
    fineprint: 'One per order.',
    value: 2.5,
    picturedProduct: 21,
    points: 200,
  },
  {
    id: 8,
    name: 'Free drink',
    description: 'Any drink up to $4.00.',
    fineprint: 'One per order.',
    value: 4,
    picturedProduct: 10,
    points: 500,
  },
  {
    id: 9,
    name: 'A whole meal for you and one good friend',
    description: 'Two mains and two sides, up to $25.00.',
    fineprint: 'One per order.',
    value: 25,
    picturedProduct: 11,
    points: 1500,
  },
];
