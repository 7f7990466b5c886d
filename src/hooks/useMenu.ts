import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { getMenuCategoryProductsByProductIDThunk, loadMenu } from '@/store/menu/operations';
import type { ProductDetail } from '@/types/product';
import { latest } from '@/utils/latest';
import { vxltId } from '@/utils/storeSelection';
import { useAppDispatch, useAppSelector } from './store';
import { useOutcomes } from './useOutcomes';

/**
 * The menu of the selected restaurant, for a screen that goes by it. It is brought up to date when the screen comes into
 * focus, and when the restaurant changes under it. What lists and cards show of it, `store/menu/products` works out.
 */
export const useMenu = () => {
  const dispatch = useAppDispatch();
  const menu = useAppSelector(({ menuReducer }) => menuReducer.categories);
  const loading = useAppSelector(({ menuReducer }) => menuReducer.categoriesLoader);
  const failure = useAppSelector(({ menuReducer }) => menuReducer.categoriesError);
  const locationId = useAppSelector(({ cartReducer }) => vxltId(cartReducer));
  const isFocused = useIsFocused();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the operation reads the restaurant from the state
  useEffect(() => {
    if (isFocused) void dispatch(loadMenu());
  }, [dispatch, isFocused, locationId]);
  const isLoading = loading !== '' && loading === locationId;
  return {
    menu,
    isLoading,
    /** Why there is nothing to show, in words for the guest. */
    failure: isLoading ? '' : failure,
    reload: () => void dispatch(loadMenu()),
  };
};

const nothing: { detail: ProductDetail | null; failure: string } = { detail: null, failure: '' };

/** A product with all that can be chosen for it. */
export const useMenuProduct = (productId: string) => {
  const load = useOutcomes()(getMenuCategoryProductsByProductIDThunk);
  const locationId = useAppSelector(({ cartReducer }) => vxltId(cartReducer));
  const [ask] = useState(latest);
  const [{ detail, failure }, setFound] = useState(nothing);
  const reload = async () => {
    const isLatest = ask();
    setFound(nothing);
    const answer = await load(productId);
    if (isLatest())
      setFound(answer.ok ? { detail: answer.value, failure: '' } : { detail: null, failure: answer.message });
  };
  /** Brings up to date what stays on show meanwhile. */
  const refresh = async () => {
    const isLatest = ask();
    const answer = await load(productId);
    if (isLatest() && answer.ok) setFound({ detail: answer.value, failure: '' });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: another product, or another restaurant's
  useEffect(() => void reload(), [productId, locationId]);
  return { detail, failure, isLoading: !detail && !failure, reload, refresh };
};
