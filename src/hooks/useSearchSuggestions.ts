import { useState } from 'react';
import { findStoreAndPlaceSuggestions, noStoreAndPlaceSuggestions } from '@/store/location/suggestions';
import type { SearchHandoff } from '@/types/store';
import { trackLatest } from '@/utils/trackLatest';

/** Suggestions for a search field while the guest types: restaurants for pickup, places for delivery. */
export const useSearchSuggestions = () => {
  const [startRequest] = useState(trackLatest);
  const [suggestions, setSuggestions] = useState(noStoreAndPlaceSuggestions);
  return {
    ...suggestions,
    getSuggestions: async (text: string, handoff: SearchHandoff) => {
      const isLatest = startRequest();
      const answer = await findStoreAndPlaceSuggestions(text, handoff);
      if (isLatest()) setSuggestions(answer);
    },
  };
};
