import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useAppDispatch } from '@/hooks/store';
import { useSuggestions } from '@/hooks/useSuggestions';
import { locatePlace } from '@/store/location/places';
import { onUpdateRecents } from '@/store/recents/slice';
import type { Position } from '@/types/device';
import type { SearchSuggestion } from '@/types/places';
import type { SearchHandoff } from '@/types/store';

/** The search field of a screen, and the place that was chosen there. An empty field chooses none. */
export const usePlaceSearch = (way: SearchHandoff) => {
  const dispatch = useAppDispatch();
  const { suggestions, getSuggestions, ...found } = useSuggestions();
  const [text, setText] = useState('');
  const [place, setPlace] = useState<Position | null>(null);

  const search = (typed: string) => {
    if (!typed) setPlace(null);
    return getSuggestions(typed, way);
  };
  return {
    place,
    suggestions,
    field: { inputText: text, onChangeText: setText, onSearch: search, found },
    choose: async (suggestion: SearchSuggestion) => {
      Keyboard.dismiss();
      setText(suggestion.name);
      dispatch(onUpdateRecents(suggestion));
      // there is nothing more to choose from
      void getSuggestions('', way);
      const located = await locatePlace(suggestion);
      if (located.ok) setPlace(located.value);
    },
    clear: () => {
      setText('');
      void search('');
    },
  };
};
