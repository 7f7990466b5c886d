import { useState } from 'react';
import { analyticsSearchMenu } from '@/services/analytics';
import type { MenuSearchResult } from '@/types/menu';
import { trackLatest } from '@/utils/trackLatest';
import { useMenuOperations } from './useMenuOperations';

/** In milliseconds. */
const TYPING_PAUSE = 300;

const MIN_LENGTH = 3;

interface SearchState {
  /** The text of the current results. */
  searchText: string;
  results: MenuSearchResult[];
  hasNoResults: boolean;
  /** Why there are no results, as a message for the guest. */
  failure: string;
  isSearching: boolean;
}

const noSearch: SearchState = { searchText: '', results: [], hasNoResults: false, failure: '', isSearching: false };

/** Searches the menu while the guest types. Only the last text counts. */
export const useMenuSearch = () => {
  const { getMenuSearchResultsThunk: searchMenu } = useMenuOperations();
  const [startRequest] = useState(trackLatest);
  const [state, setState] = useState(noSearch);
  return {
    ...state,
    search: async (searchText: string) => {
      const isLatest = startRequest();
      await new Promise((resolve) => setTimeout(resolve, TYPING_PAUSE));
      if (!isLatest()) return;
      if (searchText.length < MIN_LENGTH) return setState({ ...noSearch, searchText });
      setState((before) => ({ ...before, isSearching: true }));
      const answer = await searchMenu(searchText);
      if (!isLatest()) return;
      const results = answer.ok ? answer.value : [];
      if (results.length === 0) analyticsSearchMenu(searchText);
      if (!answer.ok) return setState({ ...noSearch, searchText, failure: answer.message });
      setState({ ...noSearch, searchText, results, hasNoResults: results.length === 0 });
    },
    /** Takes effect at once, for example when a result is opened. */
    clear: () => {
      startRequest();
      setState(noSearch);
    },
  };
};
