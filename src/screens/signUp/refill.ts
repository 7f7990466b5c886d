import { toastOverAll } from '@/components/account/QELSignedInToast';
import { removedNote } from '@/components/order/removedNote';
import { overAll } from '@/components/QELToastMessage';
import { t } from '@/i18n/translate';
import { reorder } from '@/store/order/reorder';
import type { AppDispatch } from '@/store/state';

type Order = Parameters<typeof reorder>[0];

/**
 * Adds dishes to the cart again. If some of them fail, a message names them and lets the user try again. It stays while
 * the user signs in.
 */
export const refill =
  ({ locationId, products }: Order) =>
  async (dispatch: AppDispatch) => {
    overAll.current?.hide();
    const filled = await dispatch(reorder({ locationId, products }));
    const { missing, why } = filled.ok
      ? filled.value
      : { missing: products.map(({ itemName }) => itemName), why: filled.message };
    if (missing.length === 0) return;
    const left = products.filter(({ itemName }) => missing.includes(itemName));
    const again = {
      text: t('networkError.tryAgain'),
      onPress: () => void dispatch(refill({ locationId, products: left })),
    };
    toastOverAll({
      type: 'error',
      message: removedNote(missing, why),
      isFirst: true,
      stays: true,
      // a sold-out dish cannot be added later
      links: why === undefined ? [] : [again],
    });
  };
