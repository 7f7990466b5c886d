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

/** The first of these that a word begins with decides. */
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

/** The logo for what a card or wallet is called: "Mastercard", "American Express", "amex", "applepay", "gift", … */
export const cardLogo = (word = ''): Drawing | undefined =>
  logos.find(([start]) => word.toLowerCase().startsWith(start))?.[1];
