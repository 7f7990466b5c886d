import { useState } from 'react';
import { serviceConstants } from '@/config/serviceConstants';
import { isMenuOutdated } from '@/store/menu/operations';
import type { Outcome } from '@/types/outcome';
import type { ProductDetail } from '@/types/product';
import { vxltId } from '@/utils/storeSelection';
import { trackLatest } from '@/utils/trackLatest';
import { useAppSelector } from './store';
import { useMenuOperations } from './useMenuOperations';
import { useOnChange } from './useOnChange';
import { useVisitNumber } from './useVisitNumber';

/**
 * The menu of the selected restaurant. It is updated when the screen or the app comes to the front, and when the
 * restaurant changes. `store/menu/products` reads it for lists and cards.
 */
export const useMenu = () => {
  const { ensureMenu } = useMenuOperations();
  const menu = useAppSelector(({ menuReducer }) => menuReducer.categories);
  const loading = useAppSelector(({ menuReducer }) => menuReducer.categoriesLoader);
  const failure = useAppSelector(({ menuReducer }) => menuReducer.categoriesError);
  const locationId = useAppSelector(({ cartReducer }) => vxltId(cartReducer));
  const visit = useVisitNumber();
  useOnChange([visit, locationId], () => {
    if (visit) void ensureMenu();
  });
  const isLoading = loading !== '' && loading === locationId;
  return {
    menu,
    isLoading,
    /** Why there is no menu, as a message for the guest. */
    failure: isLoading ? '' : failure,
    reload: () => void ensureMenu(),
  };
};

interface LoadedProduct {
  answer?: Outcome<ProductDetail>;
  loadedAt: number;
}

const isNotFound = (answer: Outcome<unknown>) =>
  !answer.ok && answer.code.startsWith(serviceConstants.cart.errorCode404);

/** A product with all its choices, updated when the screen or the app comes to the front. */
export const useMenuProduct = (productId: string) => {
  const { getMenuCategoryProductsByProductIDThunk: getProduct } = useMenuOperations();
  const locationId = useAppSelector(({ cartReducer }) => vxltId(cartReducer));
  const [startRequest] = useState(trackLatest);
  const [{ answer, loadedAt }, setLoaded] = useState<LoadedProduct>({ loadedAt: 0 });
  /** Updates the product and keeps showing the old one until the answer is there. */
  const refresh = async () => {
    const isLatest = startRequest();
    const next = await getProduct(productId);
    if (!isLatest()) return;
    setLoaded((before) =>
      next.ok || !before.answer?.ok || isNotFound(next) ? { answer: next, loadedAt: Date.now() } : before,
    );
  };
  const reload = () => {
    setLoaded({ loadedAt: 0 });
    return refresh();
  };
  useOnChange([productId, locationId], () => void reload());
  const visit = useVisitNumber();
  useOnChange([visit], () => {
    if (visit && answer && (!answer.ok || isMenuOutdated(loadedAt))) void refresh();
  });
  return {
    detail: answer?.ok ? answer.value : null,
    /** Why there is no product, as a message for the guest. */
    failure: answer && !answer.ok ? answer.message : '',
    /** The restaurant no longer has the product. */
    isGone: answer !== undefined && isNotFound(answer),
    reload,
    refresh,
  };
};
