import { useState } from 'react';
import type { ToastOptions } from '@/components/QELToastMessage';
import { serviceConst } from '@/config/serviceConst';
import { usePlaceSearchField } from '@/hooks/usePlaceSearchField';
import { locatePlace } from '@/store/location/places';
import type { Position } from '@/types/device';
import type { SearchSuggestion } from '@/types/places';
import { trackLatest } from '@/utils/trackLatest';

/** The search field for restaurants and the chosen place. An empty field has no place. */
export const usePlaceSearch = (showToast: (toast: ToastOptions) => void, initialPlace: Position | null = null) => {
  const [place, setPlace] = useState(initialPlace);
  const [trackRequest] = useState(trackLatest);
  const [isLocating, setLocating] = useState(false);
  const startRequest = () => {
    setLocating(false);
    return trackRequest();
  };
  const { selectSuggestion, ...search } = usePlaceSearchField(serviceConst.pickUp, (typed) => {
    startRequest();
    if (!typed) setPlace(null);
  });
  return {
    ...search,
    place,
    /** Sets a place without a name. */
    setPlace,
    /** The position of the chosen place is being loaded. */
    isLocating,
    /** Drops the answer for a chosen place. The returned function says whether the guest has not searched since. */
    startRequest,
    choose: async (suggestion: SearchSuggestion) => {
      selectSuggestion(suggestion);
      const isLatest = startRequest();
      setLocating(true);
      const outcome = await locatePlace(suggestion);
      if (!isLatest()) return;
      setLocating(false);
      if (outcome.ok) setPlace(outcome.value);
      else showToast({ type: 'error', message: outcome.message, timeout: 6000 });
    },
  };
};
