/** Requests to the payment processor. No other service gets the number of a card. */
import type { CardType } from './customer.ts';

/** The member's access to the processor. */
export interface ProcessorSession {
  access_token: string;
}

export interface ProcessorCardRequest {
  nickname: string;
  isPreferred: boolean;
  expiryMonth: number;
  expiryYear: number;
  nameOnCard: string;
  merchantReferenceCode: string;
  isZvavRequested: boolean;
  cvvVerificationRequired: boolean;
  avsVerificationRequired: boolean;
  cvv: string;
  /** Requests write it with a capital, answers without. */
  billingAddress: { PostalCode: string };
  cardNumber: string;
  saveOnFile: boolean;
}

export interface ProcessorCardToken {
  token: string;
  nickname: string;
  merchantReferenceCode: string;
  isPreferred: boolean;
  nameOnCard: string;
  expiryMonth: number;
  expiryYear: number;
  /** "************1111" */
  maskedCardNumber: string;
  cardType: CardType;
  /** ISO 8601 */
  tokenExpirationDate: string;
  billingAddress: { postalCode: string };
}

export interface ProcessorRefusal {
  message: string;
  error: unknown;
}
