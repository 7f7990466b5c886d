import { useState } from 'react';

/** Shows the refresh indicator until the answer is there. */
export const usePullToRefresh = (refresh: () => Promise<void>) => {
  const [refreshing, setRefreshing] = useState(false);
  const onRefresh = () => {
    setRefreshing(true);
    void refresh().finally(() => setRefreshing(false));
  };
  return { refreshing, onRefresh };
};
