import { useEffect, useState } from 'react';
import { shallowEqual } from 'react-redux';
import { getHomePageTemplate, readerOf } from '@/store/homepage/operations';
import { useAppSelector } from './store';
import { useInFront } from './useInFront';
import { useOutcomes } from './useOutcomes';

/**
 * The home page, for the screen that shows it: brought up to date each time that comes to the front, and when the
 * person or the restaurant changes under it.
 */
export const useHome = () => {
  const load = useOutcomes()(getHomePageTemplate);
  const page = useAppSelector(({ homepageReducer }) => homepageReducer);
  const { userId, locationId } = useAppSelector(readerOf, shallowEqual);
  const [hasFailed, setFailed] = useState(false);
  const reload = async () => {
    setFailed(false);
    setFailed(!(await load()).ok);
  };
  const visit = useInFront();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the operation reads whose page it is from the state
  useEffect(() => {
    if (visit) void reload();
  }, [visit, userId, locationId]);
  return {
    /** Missing until there is a page of this person. */
    modules: page.userId === userId ? page.homepageTemplate.modules : undefined,
    /** Its dishes can be had at the restaurant that is selected now. */
    isOfStore: page.locationId === locationId,
    hasFailed,
    reload: () => void reload(),
  };
};
