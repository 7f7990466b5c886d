/** Not used yet. Not part of the app's bundle. */

import type { TextKey } from '@/i18n/translate';
import { formatTime } from '@/utils/dates';
import { checkExpiryStatus } from '@/utils/payment';
import { getSelectedStore, type StoreSelection } from '@/utils/storeSelection';

export const isValidPrice = (value: unknown) =>
  typeof value === 'number' || (typeof value === 'string' && value !== '');

/** The payment processor's ids of the order's restaurant. */
export const getTerminalID = (cart: { store: StoreSelection }) => getSelectedStore(cart)?.terminalId;
export const getESkey = (cart: { store: StoreSelection }) => getSelectedStore(cart)?.esKey;

/** The month and year of a moment in UTC: "05/27". */
export const formatExpiration = (moment: string) => formatTime(new Date(moment).toJSON() ?? '', 'MM/YY');

/** The error of the expiry date in a card form. Adds one if the card has expired; an empty field is not checked. */
export const isExpiryDateGreaterThanOrEqualCurrentDate = (
  expiryDate: string,
  { errors }: { errors: { expiryDate?: string } },
  translate: (key: TextKey) => string,
) => {
  if (expiryDate && checkExpiryStatus(expiryDate)) errors.expiryDate = translate('addCard.expiryDateInvalid');
  return errors.expiryDate;
};
