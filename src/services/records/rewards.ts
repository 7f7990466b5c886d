/*
 * Reads a member's balance, the rewards and deals on offer, and the results of redeeming them.
 * Amounts and texts mostly have defaults, while ids, names and codes that identify an entry are
 * required.
 */
import type { AppliedCurrency, Balance, Deal, ReceiptPoints, Redemption, Reward } from '@/types/rewards';
import { type Fields, list, nullable, number, type Reader, record, text } from './read';

/**
 * `points.available` is the one required value: without it, or without `points`, the whole balance
 * is unreadable.
 */
export const balance = record<Balance>({
  banked: { available: 0, expiring: 0, expiration: nullable(text) },
  membership: { level: { id: 0 }, expiring: nullable(number), minimum: 0, maximum: 0 },
  points: { available: number, term: 0, lifetime: 0, pending: 0, unbanked: 0 },
});

export const reward: Fields<Reward> = {
  id: number,
  name: text,
  description: '',
  url: '',
  points: number,
  created: '',
  expires: '',
};

export const deal: Fields<Deal> = {
  id: number,
  name: text,
  title: '',
  description: '',
  url: '',
  created: '',
  expires: '',
  expiringBadge: 0,
  newBadge: 0,
  entity: [{ url: '', created: '', expires: '' }],
};

interface LoyaltyLists {
  rewards: Reward[];
  deals: Deal[];
}
/**
 * The mapped type ties each key to a reader for its own kind of entry, so the two lists cannot be
 * swapped.
 */
export const loyaltyLists: { readonly [Type in keyof LoyaltyLists]: Reader<LoyaltyLists[Type]> } = {
  // other rewards than those for points can be in the list
  rewards: list({ ...reward, points: 0 }),
  deals: list(deal),
};

/**
 * A missing id or name becomes null, but without a `code` there is no record.
 */
export const appliedCurrency = record<AppliedCurrency>({
  id: 0,
  redeemableId: nullable(number),
  name: nullable(text),
  value: 0,
  code: text,
  message: '',
  status: '',
  image: '',
  created: '',
  updated: '',
});

export const redemption = record<Redemption>({ redemptionTrackingCode: text });
export const receiptPoints = record<ReceiptPoints>({ earnedPoints: number });
