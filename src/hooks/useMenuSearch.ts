import { useState } from 'react';
import { analyticsSearchMenu } from '@/services/analytics';
import { getMenuSearchResultsThunk } from '@/store/menu/operations';
import type { MenuSearchResult } from '@/types/menu';
import { latest } from '@/utils/latest';
import { useOutcomes } from './useOutcomes';

/** So long, in milliseconds, somebody who types has to pause. */
const PAUSE = 300;

/** How many characters are looked for at least. */
const SHORTEST = 3;

interface Found {
  /** What was looked for. */
  searchText: string;
  results: MenuSearchResult[];
  hasNone: boolean;
  /** Why there is no answer, in words for the guest. */
  failure: string;
  /** The next answer is awaited. */
  isSearching: boolean;
}

const nothing: Found = { searchText: '', results: [], hasNone: false, failure: '', isSearching: false };

/** Finds products while somebody types; only what was typed last counts. */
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
    /** At once, as when a result is opened. */
    clear: () => {
      ask();
      setFound(nothing);
    },
  };
};
