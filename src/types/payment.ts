/** Requests to the ordering platform, and the ways to pay. */
import type { HandoffMode, TimeMode } from './cart.ts';
import type { EnteredCard, GiftCardEntry, WalletCard } from './customer.ts';
import type { LoyaltyType } from './order.ts';

/** A card, a gift card, a wallet or cash. */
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
  /** A saved card or gift card. Only gift cards have a scheme. */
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

/** One of several payments. One of them includes the tip. */
export type BillingAccount = PaymentAccount & { amount: number; tipportion: number };

/** A selected way to pay for a part of the order. It is never stored. */
export type SelectedPayment = { amount: number } & (
  | { paymentType: 'storedvalue' | 'billingaccount'; giftcardDetails: GiftCardEntry }
  | { paymentType: 'digitalwallet'; walletDetail: WalletDetail }
  | { paymentType: 'creditcard'; cardDetail: EnteredCard }
  | { paymentType: 'creditcardtoken'; cardTokenDetail: WalletCard }
);

/** The last three fields are known only when the order is placed. */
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
  /** Only for members. */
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
  /** The order number that the guest sees. */
  oloid: string;
  timemode: TimeMode;
  deliverymode: HandoffMode;
  subtotal: number;
  discount: number;
  tip: number;
  total: number;
}

/** An error of the ordering platform. It has no `id`. Without an answer of the platform there is no `num` either. */
export interface PlatformRefusal {
  code: string;
  message: string;
  num?: number;
}

export interface GiftCardPinRequest {
  cardnumber: string;
}

export interface GiftCardPinRule {
  ispinrequired: boolean;
}

export interface GiftCardBalanceRequest {
  cardnumber: string;
  /** Empty if the card needs none. */
  pin: string;
}

export interface GiftCardBalance {
  success: boolean;
  balance: number;
  message: string;
}

/** Exchanges the data of a phone's wallet for a payment token. */
export interface WalletTokenRequest {
  type: 'GooglePay' | 'ApplePay';
  encryptedkey: string;
  /** The restaurant's `sId` and `terminalId`. */
  configuration: { storeId: string; terminalId: string };
}

export interface WalletToken {
  paymentToken: string;
}
