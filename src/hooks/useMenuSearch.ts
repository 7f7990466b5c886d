import { useState } from 'react';
import { analyticsSearchMenu } from '@/services/analytics';
import { getMenuSearchResultsThunk } from '@/store/menu/operations';
import type { MenuSearchResult } from '@/types/menu';
import { latest } from '@/utils/latest';
import { useOutcomes } from './useOutcomes';

/** Milliseconds without typing before a search starts. */
const PAUSE = 300;

/** The shortest text to search for. */
const SHORTEST = 3;

interface Found {
  /** The text of the current results. */
  searchText: string;
  results: MenuSearchResult[];
  hasNone: boolean;
  /** Why there are no results, as a message for the guest. */
  failure: string;
  isSearching: boolean;
}

const nothing: Found = { searchText: '', results: [], hasNone: false, failure: '', isSearching: false };

/** Searches the menu while the guest types. Only the last text counts. */
export const useMenuSearch = () => {
  const find = useOutcomes()(getMenuSearchResultsThunk);
  const [ask] = useState(latest);
  const [found, setFound] = useState(nothing);
  return {
    ...found,
    search: async (searchText: string) => {
      const isLatest = ask();
      await new Promise((resolve) => setTimeout(resolve, PAUSE));
      if (!isLatest()) return;
      if (searchText.length < SHORTEST) return setFound({ ...nothing, searchText });
      setFound((before) => ({ ...before, isSearching: true }));
      const answer = await find(searchText);
      if (!isLatest()) return;
      const results = answer.ok ? answer.value : [];
      if (results.length === 0) analyticsSearchMenu(searchText);
      if (!answer.ok) return setFound({ ...nothing, searchText, failure: answer.message });
      setFound({ ...nothing, searchText, results, hasNone: results.length === 0 });
    },
    /** Takes effect at once, for example when a result is opened. */
    clear: () => {
      ask();
      setFound(nothing);
    },
  };
};
