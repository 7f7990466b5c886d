import { type ReactNode, useDeferredValue, useEffect, useRef } from 'react';
import { type ToastHandle, toastAt, toastInFront } from '@/components/QELToastMessage';
import { navigate } from '@/hooks/rootNavigation';
import { useAppDispatch } from '@/hooks/store';
import { useBusy } from '@/hooks/useBusy';
import { useLeaving } from '@/hooks/useLeaving';
import { useNavigations } from '@/hooks/useNavigations';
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
  /** What is known of the product before it is loaded. */
  known: Partial<MenuProduct>;
  detail: ProductDetail | null;
  /** Asks what the restaurant has of it by now. */
  refresh: () => void;
  /** Stands in the page's place while the product cannot be had; what was chosen outlasts it. */
  trouble?: ReactNode;
}

export type ProductPageState = ReturnType<typeof useProductPage>;

/** What the page of a product knows and does, however it asks for the choices. */
export const useProductPage = ({ params, known, detail, refresh, trouble }: ProductPageProps) => {
  const dispatch = useAppDispatch();
  const { navigation } = useNavigations();
  const toasts = useRef<ToastHandle>(null);
  const [isSending, run] = useBusy();
  // the press that opens the page is answered by what is known; the rest follows at once
  const isOpened = useDeferredValue(true, false);

  const line = params.editProduct ? params.product : undefined;
  const choosing = useSelection(detail, line);
  const { selection, view } = choosing;
  useLossNotice(selection, toasts);

  const product = detail?.product ?? known;
  const isSoldOut = product.isAvailable === false;
  // another size alone is no work, but in a line of the cart it was wanted
  const wouldLose = line && selection ? isTouched(selection) : (view?.isChanged ?? false);
  const { finish, ...leaving } = useLeaving(!isSoldOut && wouldLose, { isMuch: true });
  const cost = view?.price ?? (known.defaultCost || known.cost);

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each product that has come, not when it is refreshed
  useEffect(() => {
    if (detail && view) dispatch(reportView(detail, view.price, params.categoryTitle));
  }, [detail?.product.id]);

  const order = async (wanted: Selection) => {
    const ordered = await dispatch(
      line ? saveLine(wanted, line) : addProduct(wanted, viewOf(wanted).price, params.categoryTitle),
    );
    const goToCart = (news: RouteParams['QELCart']) =>
      void (navigation.isFocused() && finish(() => navigate('QELCart', news)));
    // the cart shows what somebody else has made of the line
    if (!ordered.ok && isOvertaken(ordered)) return goToCart({ isOvertaken: true });
    if (!ordered.ok) {
      // what has been sold out meanwhile is to be chosen anew
      refresh();
      return toastAt(toasts, { type: 'error', message: ordered.message, stays: true });
    }
    if (line) return goToCart({ isFromEdit: true });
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
