import { useState } from 'react';
import { serviceConst } from '@/config/serviceConst';
import { type NearbyQuery, searchStores } from '@/store/location/searchStores';
import type { StoreLocation } from '@/types/store';
import { trackLatest } from '@/utils/trackLatest';

interface SearchState {
  query: NearbyQuery | null;
  stores: StoreLocation[];
  isLoading: boolean;
  isComplete: boolean;
  /** Why the last page failed, as a message for the guest. */
  failure: string;
}

const noSearch: SearchState = { query: null, stores: [], isLoading: false, isComplete: false, failure: '' };

/** Restaurants around a place, loaded page by page. Only the last search counts. */
export const useStoreSearch = () => {
  const [startRequest] = useState(trackLatest);
  const [state, setState] = useState(noSearch);

  const load = async (query: NearbyQuery, stores: StoreLocation[]) => {
    const isLatest = startRequest();
    setState({ ...noSearch, query, stores, isLoading: true });
    const { limit = serviceConst.defaultLimit } = query;
    const page = await searchStores({ ...query, page: stores.length / limit });
    if (!isLatest()) return;
    setState({
      query,
      stores: page.ok ? [...stores, ...page.value] : stores,
      isLoading: false,
      isComplete: page.ok && page.value.length < limit,
      failure: page.ok ? '' : page.message,
    });
  };

  const { query, stores, isLoading, isComplete, failure } = state;
  return {
    stores,
    isLoading,
    failure,
    /** Starts a new search; null empties the list. */
    search: (newQuery: Omit<NearbyQuery, 'page'> | null) => {
      if (newQuery) void load(newQuery, []);
      else {
        startRequest();
        setState(noSearch);
      }
    },
    /** Loads the next page, or repeats the one that failed. */
    loadMore: () => {
      if (query && !isLoading && !isComplete) void load(query, stores);
    },
  };
};
