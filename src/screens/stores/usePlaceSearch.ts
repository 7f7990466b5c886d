import { useState } from 'react';
import { Keyboard } from 'react-native';
import type { Toast } from '@/components/QELToastMessage';
import { useAppDispatch } from '@/hooks/store';
import { useSuggestions } from '@/hooks/useSuggestions';
import { locatePlace } from '@/store/location/places';
import { onUpdateRecents } from '@/store/recents/slice';
import type { Position } from '@/types/device';
import type { SearchSuggestion } from '@/types/places';
import type { SearchHandoff } from '@/types/store';
import { latest } from '@/utils/latest';

/** The search field of a screen, and the place that was chosen there. An empty field chooses none. */
export const usePlaceSearch = (way: SearchHandoff, tell: (toast: Toast) => void) => {
  const dispatch = useAppDispatch();
  const { suggestions, getSuggestions, ...found } = useSuggestions();
  const [text, setText] = useState('');
  const [place, setPlace] = useState<Position | null>(null);
  const [ask] = useState(latest);
  const [isLocating, setLocating] = useState(false);

  const search = (typed: string) => {
    ask();
    setLocating(false);
    if (!typed) setPlace(null);
    return getSuggestions(typed, way);
  };
  return {
    place,
    /** Nobody knows yet where the chosen place is. */
    isLocating,
    suggestions,
    field: { inputText: text, onChangeText: setText, onSearch: search, found },
    choose: async (suggestion: SearchSuggestion) => {
      Keyboard.dismiss();
      setText(suggestion.name);
      dispatch(onUpdateRecents(suggestion));
      // there is nothing more to choose from
      void getSuggestions('', way);
      const isLatest = ask();
      setLocating(true);
      const located = await locatePlace(suggestion);
      if (!isLatest()) return;
      setLocating(false);
      if (located.ok) setPlace(located.value);
      else tell({ type: 'error', message: located.message, timeout: 6000 });
    },
    clear: () => {
      setText('');
      void search('');
    },
  };
};
