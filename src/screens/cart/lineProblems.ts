import { serviceConstants } from '@/config/serviceConstants';
import { t } from '@/i18n/translate';
import type { CartProduct } from '@/types/cart';
import { unavailableChoices } from '@/utils/choiceRows';
import type { CheckResult } from './reactions';

const { QUANTITY_NOT_AVAILABLE } = serviceConstants.cartErrorCodes;

/**
 * The problems of a line, as messages. `checkResult` is the result of the last check. In a group order another member's
 * line is theirs to change too.
 */
export const lineProblems = (line: CartProduct, checkResult?: CheckResult, isFromOtherMember = false): string[] => {
  if (isLineUnavailable(line)) return [t(isFromOtherMember ? 'cart.productUnavailable' : 'cartItemError.optionalItem')];
  const unavailable = unavailableChoices(line.selections);
  // unavailable optional choices were removed; required ones must be replaced
  const soldOutNames = unavailable
    .filter(({ itemModifierGrp, itemModifier }) => itemModifierGrp.mandatory || !itemModifier.isRemoved)
    .map(({ itemModifier }) => itemModifier.name);
  const problems = [
    ...(soldOutNames.length > 0 ? [soldOutText(soldOutNames, isFromOtherMember)] : []),
    ...(soldOutNames.length < unavailable.length ? [t('cart.optionalItemError')] : []),
  ];
  const reported = checkResult?.errors.find(({ productId }) => productId === line.productId);
  if (!reported || problems.length > 0) return problems;
  const { message, quantity = 0 } = reported;
  const isTooMany = checkResult?.code === QUANTITY_NOT_AVAILABLE && quantity > 0 && line.quantity > quantity;
  // the dish can be in the cart twice, with too many only together
  return [isTooMany ? limitedQuantityText(quantity, line.name) : message];
};

/** The available quantity of the dish, if the check has reported it. */
export const availableQuantity = ({ productId }: CartProduct, checkResult?: CheckResult) =>
  checkResult?.errors.find((error) => error.productId === productId)?.quantity ?? Number.POSITIVE_INFINITY;

/** The service has removed the line from the order but still lists it. */
export const isLineUnavailable = ({ isRemoved, isAvailable }: Pick<CartProduct, 'isRemoved' | 'isAvailable'>) =>
  isRemoved && !isAvailable;

const soldOutText = (names: readonly string[], isFromOtherMember: boolean) => {
  const item = [...new Set(names)].join(', ');
  return isFromOtherMember
    ? t('cart.requiredItemError', { item })
    : `${t('cartItemError.mandatoryItem1')}${item}.${t('cartItemError.mandatoryItem2')}`;
};

const limitedQuantityText = (quantity: number, name: string) =>
  `${t('cartItemError.only')}${quantity} ${name}${t('cartItemError.areAvailable').trimEnd()}.${t('cartItemError.adjustQuantity')}`;
