import { t } from '@/i18n/translate';

/** The message about lines that were removed. */
export const removedItemsMessage = (
  names: readonly string[],
  reason: string = t(names.length > 1 ? 'cart.optionalItemError' : 'cartItemError.optionalItem'),
) => [names.join(', '), reason].filter(Boolean).join(': ');
