import { platformName } from './device';

export type WalletKind = 'ApplePay' | 'GooglePay';

export interface WalletRequest {
  merchantId: string;
  merchantName: string;
  countryCode: string;
  currencyCode: string;
  /** With two decimals: "12.50". */
  total: string;
  /** The payment processor that can decrypt the card. */
  gateway: string;
  networks: readonly ('VISA' | 'MASTERCARD' | 'DISCOVER' | 'AMEX')[];
  testMode: boolean;
}

export interface WalletPayment {
  /** The encrypted card, which is then exchanged for a payment token. */
  encryptedKey: string;
  cardType: string;
  lastFour: string;
}

export const walletKind: WalletKind = platformName === 'ios' ? 'ApplePay' : 'GooglePay';

export const isWalletAvailable = async () => true;

/** Shows the payment sheet; null if the user closes it. This stand-in pays at once. */
export const payWithWallet = async (_request: WalletRequest): Promise<WalletPayment | null> => {
  const answer = nextAnswer;
  nextAnswer = DEVELOPMENT_PAYMENT;
  return answer;
};

/** For tests: the result of the next sheet. The gateway rejects the key "dev-wallet-refused". */
export const setNextWalletAnswer = (answer: WalletPayment | null) => {
  nextAnswer = answer;
};

const DEVELOPMENT_PAYMENT: WalletPayment = { encryptedKey: 'dev-wallet', cardType: 'Visa', lastFour: '1111' };
let nextAnswer: WalletPayment | null = DEVELOPMENT_PAYMENT;
