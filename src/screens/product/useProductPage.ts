import { type ReactNode, useDeferredValue, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { priceWithDefaultChoices } from '@/components/menu/productCard';
import { showToastOnCurrentScreen, type ToastHandle } from '@/components/QELToastMessage';
import { navigate } from '@/hooks/rootNavigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useConfirmLeave } from '@/hooks/useConfirmLeave';
import { useNavigations } from '@/hooks/useNavigations';
import { useOnChange } from '@/hooks/useOnChange';
import { t } from '@/i18n/translate';
import { isCartChangedRefusal } from '@/store/cart/cartRefusals';
import type { RootState } from '@/store/state';
import type { MenuProduct } from '@/types/menu';
import type { ProductDetail } from '@/types/product';
import type { RouteParams } from '@/types/routes';
import { formatCalories } from '@/utils/calories';
import { findLineAgain } from '@/utils/cartLines';
import { formatPrice, toCents } from '@/utils/money';
import { addChosenProduct, reportView, saveLine } from './orderProduct';
import type { ProductChoices } from './productChoices';
import { hasAnyChange, viewOf } from './productView';
import { showDishFailure } from './showDishFailure';
import { useLostChoicesToast, useProductChoices } from './useProductChoices';

export interface ProductPageProps {
  params: RouteParams['QELProductDetails'];
  /** What is known about the product before it has loaded. */
  knownProduct: Partial<MenuProduct>;
  detail: ProductDetail | null;
  /** Loads the product again. */
  refresh: () => void;
  /** Replaces the page while the product is not available. The choices are kept. */
  errorPage?: ReactNode;
}

export type ProductPageState = ReturnType<typeof useProductPage>;

/** The state and actions of a product page, for both kinds of pages. */
export const useProductPage = ({ params, knownProduct, detail, refresh, errorPage }: ProductPageProps) => {
  const dispatch = useAppDispatch();
  const { navigation } = useNavigations();
  const toasts = useRef<ToastHandle>(null);
  const [isSending, run] = useBusyButton();
  // show first what is already known, and the rest right after it
  const isOpened = useDeferredValue(true, false);

  const line = params.editProduct ? params.product : undefined;
  const selectionState = useProductChoices(detail, line);
  const { selection, view } = selectionState;
  useLostChoicesToast(selection, toasts);

  const product = detail?.product ?? knownProduct;
  const isSoldOut = product.isAvailable === false;
  // a new product loses nothing if only its size changed, but a cart line does
  const isChanged = line && selection ? hasAnyChange(selection) : (view?.isChanged ?? false);
  const { getState } = useStore<RootState>();
  const [openedCart] = useState(() => getState().cartReducer);
  // undefined if it is gone, with the group order or because someone has removed it
  const lineId = useAppSelector(({ cartReducer }) => line && findLineAgain(cartReducer, openedCart, line)?.id);
  const isLineGone = line !== undefined && lineId === undefined;
  // choices that are being sent are not lost
  const { finish, ...leaveQuestion } = useConfirmLeave(isChanged && !isSoldOut && !isLineGone && !isSending);
  const cost = view?.price ?? priceWithDefaultChoices(knownProduct);

  useOnChange([detail?.product.id], () => {
    if (detail && view) dispatch(reportView(detail, view.price, params.categoryTitle));
  });

  const order = async (newSelection: ProductChoices) => {
    const outcome = await dispatch(
      line
        ? saveLine(newSelection, { ...line, id: lineId ?? line.id })
        : addChosenProduct(newSelection, viewOf(newSelection).price, params.categoryTitle),
    );
    if (!outcome.ok) {
      const isCartChanged = isCartChangedRefusal(outcome);
      // someone else has changed the line, so the cart shows it
      if (isCartChanged && navigation.isFocused()) return finish(() => navigate('QELCart', { isCartChanged }));
      // something was sold out meanwhile: load the product again
      refresh();
      // elsewhere it would sound as if the dish were in the cart now
      const message = isCartChanged ? `${outcome.message} Please try again.` : outcome.message;
      return showDishFailure(toasts, newSelection.detail.product.name, message);
    }
    if (line && navigation.isFocused()) return finish(() => navigate('QELCart', { isFromEdit: true }));
    if (!line) finish();
    showToastOnCurrentScreen({ message: t(line ? 'orderinfooverlay.itemUpdated' : 'menuCategories.itemAdded') });
  };

  return {
    ...selectionState,
    errorPage,
    line,
    product,
    isSoldOut,
    price: toCents(cost) ? formatPrice(cost) : '',
    calories: formatCalories(view?.calories ?? knownProduct.baseCal ?? ''),
    isOpened,
    isSending,
    order: (newSelection: ProductChoices | undefined = selection) => newSelection && run(() => order(newSelection)),
    leaveQuestion,
    toasts,
  };
};
