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
  /** Why the last page did not come, in words for the guest. */
  failure: string;
}

const nothing: Found = { question: null, stores: [], isLoading: false, isComplete: false, failure: '' };

/** A list of restaurants around a place, which grows by a page at a time. Only the place asked for last counts. */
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
    /** Begins anew; without a question the list is empty. */
    search: (next: Omit<Around, 'page'> | null) => {
      if (next) void load(next, []);
      else {
        ask();
        setFound(nothing);
      }
    },
    /** The next page, or once more the one that failed. */
    loadMore: () => {
      if (question && !isLoading && !isComplete) void load(question, stores);
    },
  };
};
