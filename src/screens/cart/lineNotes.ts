import { t } from '@/i18n/translate';
import type { CartProduct } from '@/types/cart';
import { goneChoices } from '@/utils/choiceRows';
import type { Finding } from './reactions';

/**
 * The problems of a line, as messages. `finding` is the result of the last check. In a group order another member's
 * line is theirs to change too.
 */
export const lineNotes = (line: CartProduct, finding?: Finding, isOthers = false): string[] => {
  if (isLineGone(line)) return [t(isOthers ? 'cart.productUnavailable' : 'cartItemError.optionalItem')];
  const gone = goneChoices(line.selections);
  // unavailable optional choices were removed; required ones must be replaced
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

/** The available quantity of the dish, if the check has reported it. */
export const availableOf = ({ productId }: CartProduct, finding?: Finding) =>
  finding?.errors.find((error) => error.productId === productId)?.quantity ?? Number.POSITIVE_INFINITY;

/** The service has removed the line from the order but still lists it. */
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
