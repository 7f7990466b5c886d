import { removedItemsMessage } from '@/components/order/removedItemsMessage';
import { globalToastArea, showGlobalToast } from '@/components/QELToastMessage';
import { t } from '@/i18n/translate';
import { reorder } from '@/store/order/reorder';
import type { AppDispatch } from '@/store/state';

type Order = Parameters<typeof reorder>[0];

/**
 * Adds dishes to the cart again. If some of them fail, a message names them and lets the user try again. It stays while
 * the user signs in.
 */
export const refillCart =
  ({ locationId, products }: Order) =>
  async (dispatch: AppDispatch) => {
    globalToastArea.current?.hide();
    const outcome = await dispatch(reorder({ locationId, products }));
    const { missing, why } = outcome.ok
      ? outcome.value
      : { missing: products.map(({ itemName }) => itemName), why: outcome.message };
    if (missing.length === 0) return;
    const missingProducts = products.filter(({ itemName }) => missing.includes(itemName));
    const retryLink = {
      text: t('networkError.tryAgain'),
      onPress: () => void dispatch(refillCart({ locationId, products: missingProducts })),
    };
    showGlobalToast({
      type: 'error',
      message: removedItemsMessage(missing, why),
      hasPriority: true,
      staysOpen: true,
      // a sold-out dish cannot be added later
      links: why === undefined ? [] : [retryLink],
    });
  };
