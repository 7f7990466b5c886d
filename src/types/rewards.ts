/** The loyalty programme. */
import type { LoyaltyType } from './order.ts';

export interface Balance {
  /** In dollars. */
  banked: { available: number; expiring: number; expiration: string | null };
  /** `minimum` 0 is the base tier, which ends at `maximum`; in the upper tier `minimum` points keep it. */
  membership: { level: { id: number }; expiring: number | null; minimum: number; maximum: number };
  /** `term` counts towards the tier. */
  points: { available: number; term: number; lifetime: number; pending: number; unbanked: number };
}

/** Something to be had for points. */
export interface Reward {
  id: number;
  name: string;
  description: string;
  /** Address of the picture. */
  url: string;
  points: number;
  /** "YYYYMMDD HH:mm" */
  created: string;
  expires: string;
}

export interface Deal {
  id: number;
  name: string;
  title: string;
  description: string;
  /** Address of the picture. */
  url: string;
  /** "YYYYMMDD HH:mm" */
  created: string;
  expires: string;
  /** In minutes. */
  expiringBadge: number;
  newBadge: number;
  entity: { url: string; created: string; expires: string }[];
}

interface OfferCard {
  dealId: number;
  dealIcon: string;
  dealTitle: string;
  description: string;
}

/** A reward as the app shows it; the title is broken into lines. */
export interface RewardCard extends OfferCard {
  points: number;
}

export interface DealCard extends OfferCard {
  badge: 'NEW' | 'EXPIRING_SOON' | '';
  expiryDate: string;
  expiringBadge: number;
  newBadge: number;
}

/** Banked dollars turned into a code to pay with at the till. */
export interface AppliedCurrency {
  id: number;
  redeemableId: number | null;
  name: string | null;
  value: number;
  code: string;
  message: string;
  status: string;
  image: string;
  created: string;
  updated: string;
}

/** Asks for a code that redeems an offer at the till. */
export interface RedemptionRequest {
  id: number;
  type: LoyaltyType;
}

export interface Redemption {
  redemptionTrackingCode: string;
}

export interface UnlockRequest {
  code: string;
}

export interface ReceiptRequest {
  code: string;
  /** Missing while no restaurant is chosen. */
  locationId?: string;
  /** Typed in, not scanned. */
  manual: boolean;
}

export interface ReceiptPoints {
  earnedPoints: number;
}
