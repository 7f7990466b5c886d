import { useState } from 'react';
import { shallowEqual } from 'react-redux';
import { getHomePageTemplate, userAndStoreIds } from '@/store/homepage/operations';
import { useAppSelector } from './store';
import { useOnChange } from './useOnChange';
import { useOperations } from './useOperations';
import { useVisitNumber } from './useVisitNumber';

/**
 * The home page's content. It is updated when the screen comes to the front, and when the person or the restaurant
 * changes.
 */
export const useHome = () => {
  const operations = useOperations({ getHomePageTemplate });
  const page = useAppSelector(({ homepageReducer }) => homepageReducer);
  const { userId, locationId } = useAppSelector(userAndStoreIds, shallowEqual);
  const [hasFailed, setFailed] = useState(false);
  const reload = async () => {
    setFailed(false);
    setFailed(!(await operations.getHomePageTemplate()).ok);
  };
  const visit = useVisitNumber();
  useOnChange([visit, userId, locationId], () => {
    if (visit) void reload();
  });
  return {
    /** Undefined until this person's page has loaded. */
    modules: page.userId === userId ? page.homepageTemplate.modules : undefined,
    /** Whether the page belongs to the selected restaurant. */
    isOfSelectedStore: page.locationId === locationId,
    hasFailed,
    reload: () => void reload(),
  };
};
