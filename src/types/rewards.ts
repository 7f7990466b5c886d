/** The answers of the rewards service. */
import type { LoyaltyType } from './order.ts';

export interface Balance {
  /** In dollars. */
  banked: { available: number; expiring: number; expiration: string | null };
  /**
   * In the lower tier `minimum` is 0, and `maximum` is its end. To stay in the upper tier, a member needs `minimum`
   * points.
   */
  membership: { level: { id: number }; expiring: number | null; minimum: number; maximum: number };
  /** `term` is for the tier. */
  points: { available: number; term: number; lifetime: number; pending: number; unbanked: number };
}

/** Something that a member can get for points. */
export interface Reward {
  id: number;
  name: string;
  description: string;
  /** The address of the picture. */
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
  /** The address of the picture. */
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

/** A reward as the app shows it, with line breaks in its title. */
export interface RewardCard extends OfferCard {
  points: number;
}

export interface DealCard extends OfferCard {
  badge: 'NEW' | 'EXPIRING_SOON' | '';
  expiryDate: string;
  expiringBadge: number;
  newBadge: number;
}

/** A code with which a member pays with saved dollars in a restaurant. */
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

/** Asks for a code with which an offer can be used in a restaurant. */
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
  /** Missing if no restaurant is selected. */
  locationId?: string;
  /** Whether the code was typed instead of scanned. */
  manual: boolean;
}

export interface ReceiptPoints {
  earnedPoints: number;
}
