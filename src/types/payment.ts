/** Placing an order at the ordering platform, and what pays for it. */
import type { HandoffMode, TimeMode } from './cart.ts';
import type { EnteredCard, GiftCardEntry, WalletCard } from './customer.ts';
import type { LoyaltyType } from './order.ts';

/** A way to pay, with the fields of its kind. */
export type PaymentAccount =
  | {
      billingmethod: 'creditcard';
      cardnumber: string;
      cvv: string;
      expirymonth: number;
      expiryyear: number;
      zip: string;
      cardtype: string;
      saveonfile?: boolean;
    }
  | {
      billingmethod: 'creditcardtoken';
      token: string;
      expirymonth: number;
      expiryyear: number;
      cardlastfour: string;
      zip: string;
      cardtype: string;
    }
  /** A card or gift card that the platform keeps; only gift cards name their scheme. */
  | { billingmethod: 'billingaccount'; billingaccountid: string | number; billingschemeid?: string }
  | { billingmethod: 'digitalwallet'; billingschemeid: string; cardtype: string; cardlastfour: string; token: string }
  /** A gift card by its number. */
  | {
      billingmethod: 'storedvalue';
      billingschemeid: string;
      billingfields: { name: 'number' | 'pin'; value: string }[];
      saveonfile: boolean;
    };

export type BillingMethod = PaymentAccount['billingmethod'];

/** One of several payments of an order. The tip rides on one of them. */
export type BillingAccount = PaymentAccount & { amount: number; tipportion: number };

/** A way to pay a part of the order, as it was chosen. It lives in memory only. */
export type SelectedPayment = { amount: number } & (
  | { paymentType: 'storedvalue' | 'billingaccount'; giftcardDetails: GiftCardEntry }
  | { paymentType: 'digitalwallet'; walletDetail: WalletDetail }
  | { paymentType: 'creditcard'; cardDetail: EnteredCard }
  | { paymentType: 'creditcardtoken'; cardTokenDetail: WalletCard }
);

/** The phone's wallet tells the last three only when the order is placed. */
interface WalletDetail {
  wallet: 'Apple Pay' | 'Google Pay';
  billingschemeid: string;
  cardtype?: string;
  cardlastfour?: string;
  token?: string;
}

interface OrderContact {
  usertype: 'user' | 'guest';
  firstname: string;
  lastname: string;
  emailaddress: string;
  contactnumber: string;
  /** Members have one. */
  authtoken?: string;
}

export type SubmitOrderRequest = OrderContact & PaymentAccount;

export interface SubmitSplitOrderRequest extends OrderContact {
  billingaccounts: BillingAccount[];
  loyaltyType?: LoyaltyType;
  pointsSpent?: number;
}

export interface PlacedOrder {
  id: string;
  /** The number that the guest is told. */
  oloid: string;
  timemode: TimeMode;
  deliverymode: HandoffMode;
  subtotal: number;
  discount: number;
  tip: number;
  total: number;
}

/** Why the ordering platform refuses; it has no `id`. */
export interface PlatformRefusal {
  code: string;
  message: string;
  num: number;
}

export interface GiftCardPinRequest {
  cardnumber: string;
}

export interface GiftCardPinRule {
  ispinrequired: boolean;
}

export interface GiftCardBalanceRequest {
  cardnumber: string;
  /** Empty when the card needs none. */
  pin: string;
}

export interface GiftCardBalance {
  success: boolean;
  balance: number;
  message: string;
}

/** Exchanges what a phone's wallet gave for a token that pays. */
export interface WalletTokenRequest {
  type: 'GooglePay' | 'ApplePay';
  encryptedkey: string;
  /** The store's `sId` and `terminalId`. */
  configuration: { storeId: string; terminalId: string };
}

export interface WalletToken {
  paymentToken: string;
}
