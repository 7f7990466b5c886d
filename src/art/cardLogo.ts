import type { Drawing } from '@/icons/drawing';
import {
  AmericanExpressSvg,
  ApplePayLargeIcon,
  DiscoverSvg,
  GiftCard,
  GPayIcon,
  MasterCardSvg,
  PlainCardSvg,
  VisaSvg,
} from './payment';

/** The first row whose text the word begins with. */
const logos: readonly (readonly [start: string, logo: Drawing])[] = [
  ['visa', VisaSvg],
  ['master', MasterCardSvg],
  ['american', AmericanExpressSvg],
  ['amex', AmericanExpressSvg],
  ['discover', DiscoverSvg],
  ['diners', PlainCardSvg],
  ['jcb', PlainCardSvg],
  ['apple', ApplePayLargeIcon],
  ['google', GPayIcon],
  ['gift', GiftCard],
];

/** The logo of a card or a wallet, such as "Mastercard", "amex", "applepay" or "gift". */
export const cardLogo = (word = ''): Drawing | undefined =>
  logos.find(([start]) => word.toLowerCase().startsWith(start))?.[1];
