import { useState } from 'react';
import { serviceConst } from '@/config/serviceConst';
import { type Around, searchStores } from '@/store/location/searchStores';
import type { StoreLocation } from '@/types/store';
import { latest } from '@/utils/latest';

interface Found {
  question: Around | null;
  stores: StoreLocation[];
  isLoading: boolean;
  isComplete: boolean;
  /** Why the last page failed, as a message for the guest. */
  failure: string;
}

const nothing: Found = { question: null, stores: [], isLoading: false, isComplete: false, failure: '' };

/** Restaurants around a place, loaded page by page. Only the last search counts. */
export const useStoreSearch = () => {
  const [ask] = useState(latest);
  const [found, setFound] = useState(nothing);

  const load = async (question: Around, stores: StoreLocation[]) => {
    const isLatest = ask();
    setFound({ ...nothing, question, stores, isLoading: true });
    const { limit = serviceConst.defaultLimit } = question;
    const page = await searchStores({ ...question, page: stores.length / limit });
    if (!isLatest()) return;
    setFound({
      question,
      stores: page.ok ? [...stores, ...page.value] : stores,
      isLoading: false,
      isComplete: page.ok && page.value.length < limit,
      failure: page.ok ? '' : page.message,
    });
  };

  const { question, stores, isLoading, isComplete, failure } = found;
  return {
    stores,
    isLoading,
    failure,
    /** Starts a new search; null empties the list. */
    search: (next: Omit<Around, 'page'> | null) => {
      if (next) void load(next, []);
      else {
        ask();
        setFound(nothing);
      }
    },
    /** Loads the next page, or repeats the one that failed. */
    loadMore: () => {
      if (question && !isLoading && !isComplete) void load(question, stores);
    },
  };
};
