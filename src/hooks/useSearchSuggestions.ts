import { useState } from 'react';
import { findLocationSuggestions, noLocationSuggestions } from '@/store/location/suggestions';
import type { SearchHandoff } from '@/types/store';
import { trackLatest } from '@/utils/trackLatest';

/** Suggestions for a search field while the guest types: restaurants for pickup, places for delivery. */
export const useSearchSuggestions = () => {
  const [startRequest] = useState(trackLatest);
  const [suggestions, setSuggestions] = useState(noLocationSuggestions);
  return {
    ...suggestions,
    getSuggestions: async (text: string, handoff: SearchHandoff) => {
      const isLatest = startRequest();
      const answer = await findLocationSuggestions(text, handoff);
      if (isLatest()) setSuggestions(answer);
    },
  };
};
