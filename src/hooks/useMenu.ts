import { useEffect, useState } from 'react';
import { serviceConstants } from '@/config/serviceConstants';
import { getMenuCategoryProductsByProductIDThunk, isOutdated, loadMenu } from '@/store/menu/operations';
import type { Outcome } from '@/types/outcome';
import type { ProductDetail } from '@/types/product';
import { latest } from '@/utils/latest';
import { vxltId } from '@/utils/storeSelection';
import { useAppDispatch, useAppSelector } from './store';
import { useInFront } from './useInFront';
import { useOutcomes } from './useOutcomes';

/**
 * The menu of the selected restaurant, for a screen that goes by it. It is brought up to date when the screen or the
 * app comes to the front, and when the restaurant changes. What lists and cards show of it, `store/menu/products` works out.
 */
export const useMenu = () => {
  const dispatch = useAppDispatch();
  const menu = useAppSelector(({ menuReducer }) => menuReducer.categories);
  const loading = useAppSelector(({ menuReducer }) => menuReducer.categoriesLoader);
  const failure = useAppSelector(({ menuReducer }) => menuReducer.categoriesError);
  const locationId = useAppSelector(({ cartReducer }) => vxltId(cartReducer));
  const visit = useInFront();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the operation reads the restaurant from the state
  useEffect(() => {
    if (visit) void dispatch(loadMenu());
  }, [dispatch, visit, locationId]);
  const isLoading = loading !== '' && loading === locationId;
  return {
    menu,
    isLoading,
    /** Why there is nothing to show, in words for the guest. */
    failure: isLoading ? '' : failure,
    reload: () => void dispatch(loadMenu()),
  };
};

interface Loaded {
  answer?: Outcome<ProductDetail>;
  loadedAt: number;
}

const isMissing = (answer: Outcome<unknown>) =>
  !answer.ok && answer.code.startsWith(serviceConstants.cart.errorCode404);

/** A product with all that can be chosen for it, brought up to date when its screen or the app comes to the front. */
export const useMenuProduct = (productId: string) => {
  const load = useOutcomes()(getMenuCategoryProductsByProductIDThunk);
  const locationId = useAppSelector(({ cartReducer }) => vxltId(cartReducer));
  const [ask] = useState(latest);
  const [{ answer, loadedAt }, setLoaded] = useState<Loaded>({ loadedAt: 0 });
  /** Keeps showing the product meanwhile, and if there is no answer. */
  const refresh = async () => {
    const isLatest = ask();
    const next = await load(productId);
    if (!isLatest()) return;
    setLoaded((before) =>
      next.ok || !before.answer?.ok || isMissing(next) ? { answer: next, loadedAt: Date.now() } : before,
    );
  };
  const reload = () => {
    setLoaded({ loadedAt: 0 });
    return refresh();
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: another product, or another restaurant's
  useEffect(() => void reload(), [productId, locationId]);
  const visit = useInFront();
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each visit
  useEffect(() => {
    if (visit && answer && (!answer.ok || isOutdated(loadedAt))) void refresh();
  }, [visit]);
  return {
    detail: answer?.ok ? answer.value : null,
    /** Why there is no product, in words for the guest. */
    failure: answer && !answer.ok ? answer.message : '',
    /** The restaurant does not have the product any more. */
    isGone: answer !== undefined && isMissing(answer),
    reload,
    refresh,
  };
};
