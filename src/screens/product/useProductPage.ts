import { type ReactNode, useDeferredValue, useRef } from 'react';
import { usualCost } from '@/components/menu/productCard';
import { type Toast, type ToastHandle, toastAt, toastInFront } from '@/components/QELToastMessage';
import { navigate } from '@/hooks/rootNavigation';
import { useAppDispatch } from '@/hooks/store';
import { useBusy } from '@/hooks/useBusy';
import { useLeaveQuestion } from '@/hooks/useLeaveQuestion';
import { useNavigations } from '@/hooks/useNavigations';
import { useOnChange } from '@/hooks/useOnChange';
import { t } from '@/i18n/translate';
import { isOvertaken } from '@/store/cart/openCart';
import type { MenuProduct } from '@/types/menu';
import type { ProductDetail } from '@/types/product';
import type { RouteParams } from '@/types/routes';
import { formatPrice, toCents } from '@/utils/money';
import { addProduct, reportView, saveLine } from './orderProduct';
import { isTouched, viewOf } from './productView';
import type { Selection } from './selection';
import { caloriesText } from './texts';
import { useLossNotice, useSelection } from './useSelection';

export interface ProductPageProps {
  params: RouteParams['QELProductDetails'];
  /** What is known about the product before it has loaded. */
  known: Partial<MenuProduct>;
  detail: ProductDetail | null;
  /** Loads the product again. */
  refresh: () => void;
  /** Replaces the page while the product is not available. The choices are kept. */
  trouble?: ReactNode;
}

export type ProductPageState = ReturnType<typeof useProductPage>;

/** The state and actions of a product page, for both kinds of pages. */
export const useProductPage = ({ params, known, detail, refresh, trouble }: ProductPageProps) => {
  const dispatch = useAppDispatch();
  const { navigation } = useNavigations();
  const toasts = useRef<ToastHandle>(null);
  const [isSending, run] = useBusy();
  // show first what is already known, and the rest right after it
  const isOpened = useDeferredValue(true, false);

  const line = params.editProduct ? params.product : undefined;
  const choosing = useSelection(detail, line);
  const { selection, view } = choosing;
  useLossNotice(selection, toasts);

  const product = detail?.product ?? known;
  const isSoldOut = product.isAvailable === false;
  // a new product loses nothing if only its size changed, but a cart line does
  const wouldLose = line && selection ? isTouched(selection) : (view?.isChanged ?? false);
  // choices that are being sent are not lost
  const { finish, ...leaving } = useLeaveQuestion(!isSoldOut && wouldLose && !isSending);
  const cost = view?.price ?? usualCost(known);

  useOnChange([detail?.product.id], () => {
    if (detail && view) dispatch(reportView(detail, view.price, params.categoryTitle));
  });

  const order = async (wanted: Selection) => {
    const ordered = await dispatch(
      line ? saveLine(wanted, line) : addProduct(wanted, viewOf(wanted).price, params.categoryTitle),
    );
    const goToCart = (news: RouteParams['QELCart'], toast: Toast) =>
      navigation.isFocused() ? finish(() => navigate('QELCart', news)) : toastInFront(toast);
    // someone else has changed the line, so the cart shows it
    if (!ordered.ok && isOvertaken(ordered))
      return goToCart({ isOvertaken: true }, { type: 'error', message: ordered.message });
    if (!ordered.ok) {
      // something was sold out meanwhile: load the product again
      refresh();
      return toastAt(toasts, { type: 'error', message: ordered.message, stays: true });
    }
    if (line) return goToCart({ isFromEdit: true }, { message: t('orderinfooverlay.itemUpdated') });
    finish();
    toastInFront({ message: t('menuCategories.itemAdded') });
  };

  return {
    ...choosing,
    trouble,
    line,
    product,
    isSoldOut,
    price: toCents(cost) ? formatPrice(cost) : '',
    calories: caloriesText(view?.calories ?? known.baseCal ?? ''),
    isOpened,
    isSending,
    order: (wanted: Selection | undefined = selection) => wanted && run(() => order(wanted)),
    leaving,
    toasts,
  };
};
