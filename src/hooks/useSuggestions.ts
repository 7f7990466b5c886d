import { useState } from 'react';
import { noSuggestions, suggest } from '@/store/location/suggest';
import type { SearchHandoff } from '@/types/store';
import { latest } from '@/utils/latest';

/** Suggestions for a search field while the guest types: restaurants for pickup, places for delivery. */
export const useSuggestions = () => {
  const [ask] = useState(latest);
  const [found, setFound] = useState(noSuggestions);
  return {
    ...found,
    getSuggestions: async (text: string, handoff: SearchHandoff) => {
      const isLatest = ask();
      const answer = await suggest(text, handoff);
      if (isLatest()) setFound(answer);
    },
  };
};
