import { useState } from 'react';
import type { Toast } from '@/components/QELToastMessage';
import { serviceConst } from '@/config/serviceConst';
import { useSearchField } from '@/hooks/useSearchField';
import { locatePlace } from '@/store/location/places';
import type { Position } from '@/types/device';
import type { SearchSuggestion } from '@/types/places';
import { latest } from '@/utils/latest';

/** The search field for restaurants and the chosen place. An empty field has no place. */
export const usePlaceSearch = (tell: (toast: Toast) => void, start: Position | null = null) => {
  const [place, setPlace] = useState(start);
  const [ask] = useState(latest);
  const [isLocating, setLocating] = useState(false);
  const { take, ...search } = useSearchField(serviceConst.pickUp, (typed) => {
    ask();
    setLocating(false);
    if (!typed) setPlace(null);
  });
  return {
    ...search,
    place,
    /** Sets a place without a name. */
    setPlace,
    /** The position of the chosen place is being loaded. */
    isLocating,
    choose: async (suggestion: SearchSuggestion) => {
      take(suggestion);
      const isLatest = ask();
      setLocating(true);
      const located = await locatePlace(suggestion);
      if (!isLatest()) return;
      setLocating(false);
      if (located.ok) setPlace(located.value);
      else tell({ type: 'error', message: located.message, timeout: 6000 });
    },
  };
};
