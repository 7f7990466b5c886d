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
  locationId: string;
  /** Typed in, not scanned. */
  manual: boolean;
}

export interface ReceiptPoints {
  earnedPoints: number;
}
