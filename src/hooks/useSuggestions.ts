import { useState } from 'react';
import { findSuggestions, noSuggestions } from '@/store/location/suggestions';
import type { SearchHandoff } from '@/types/store';
import { trackLatest } from '@/utils/trackLatest';

/** Suggestions for a search field while the guest types: restaurants for pickup, places for delivery. */
export const useSuggestions = () => {
  const [startRequest] = useState(trackLatest);
  const [suggestions, setSuggestions] = useState(noSuggestions);
  return {
    ...suggestions,
    getSuggestions: async (text: string, handoff: SearchHandoff) => {
      const isLatest = startRequest();
      const answer = await findSuggestions(text, handoff);
      if (isLatest()) setSuggestions(answer);
    },
  };
};
