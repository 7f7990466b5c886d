/** Handing a card to the payment processor, which alone sees its number. */
import type { CardType } from './customer.ts';

/** Lets a member speak to the processor. */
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
  /** Sent with a capital, answered without. */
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
