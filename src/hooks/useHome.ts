import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { getHomePageTemplate } from '@/store/homepage/operations';
import { vxltId } from '@/utils/storeSelection';
import { useAppDispatch, useAppSelector } from './store';

/**
 * The home page, for the screen that shows it: brought up to date when that comes into focus, and when the person or
 * the restaurant changes under it.
 */
export const useHome = () => {
  const dispatch = useAppDispatch();
  const { homepageTemplate, templateLoader } = useAppSelector(({ homepageReducer }) => homepageReducer);
  const locationId = useAppSelector(({ cartReducer }) => vxltId(cartReducer));
  const userId = useAppSelector(({ cartReducer }) => cartReducer.user.userDetails?.user_id);
  const isFocused = useIsFocused();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the operation reads whose page it is from the state
  useEffect(() => {
    if (isFocused) void dispatch(getHomePageTemplate());
  }, [dispatch, isFocused, userId, locationId]);
  return { homepageTemplate, templateLoader };
};
