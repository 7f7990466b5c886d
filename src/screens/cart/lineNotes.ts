import { t } from '@/i18n/translate';
import type { CartProduct } from '@/types/cart';
import { goneChoices } from '@/utils/choiceRows';
import type { Finding } from './reactions';

/**
 * What is wrong with a line, in sentences for the guest. `finding` is what the last check said of the cart as it is.
 * A dish of somebody else in the group order is also theirs to change.
 */
export const lineNotes = (line: CartProduct, finding?: Finding, isOthers = false): string[] => {
  if (isLineGone(line)) return [t(isOthers ? 'cart.productUnavailable' : 'cartItemError.optionalItem')];
  const gone = goneChoices(line.selections);
  // one that was not needed has been taken out; another has to be chosen for the rest
  const missing = gone
    .filter(({ itemModifierGrp, itemModifier }) => itemModifierGrp.mandatory || !itemModifier.isRemoved)
    .map(({ itemModifier }) => itemModifier.name);
  const notes = [
    ...(missing.length > 0 ? [soldOut(missing, isOthers)] : []),
    ...(missing.length < gone.length ? [t('cart.optionalItemError')] : []),
  ];
  const said = finding?.errors.find(({ productId }) => productId === line.productId);
  if (!said || notes.length > 0) return notes;
  if (said.quantity === undefined) return [said.message];
  return line.quantity > said.quantity ? [onlySomeLeft(said.quantity, line.name)] : [];
};

/** What the guest reads of dishes that the cart has no more. */
export const removedNote = (
  names: readonly string[],
  why: string = t(names.length > 1 ? 'cart.optionalItemError' : 'cartItemError.optionalItem'),
) => [names.join(', '), why].filter(Boolean).join(': ');

/** How many of the dish there are, as far as the check has said. */
export const availableOf = ({ productId }: CartProduct, finding?: Finding) =>
  finding?.errors.find((error) => error.productId === productId)?.quantity ?? Number.POSITIVE_INFINITY;

/** The service has taken the line out of the order, though it is still listed. */
export const isLineGone = ({ isRemoved, isAvailable }: Pick<CartProduct, 'isRemoved' | 'isAvailable'>) =>
  isRemoved && !isAvailable;

const soldOut = (names: readonly string[], isOthers: boolean) => {
  const item = [...new Set(names)].join(', ');
  return isOthers
    ? t('cart.requiredItemError', { item })
    : `${t('cartItemError.mandatoryItem1')}${item}.${t('cartItemError.mandatoryItem2')}`;
};

const onlySomeLeft = (quantity: number, name: string) =>
  `${t('cartItemError.only')}${quantity} ${name}${t('cartItemError.areAvailable').trimEnd()}.${t('cartItemError.adjustQuantity')}`;
