import { useState } from 'react';
import { Keyboard } from 'react-native';
import { onUpdateRecents } from '@/store/recents/slice';
import type { SearchSuggestion } from '@/types/places';
import type { SearchHandoff } from '@/types/store';
import { useAppDispatch } from './store';
import { useSuggestions } from './useSuggestions';

/** A field in which places are looked for, and what it offers. `onType` hears of each change that the guest makes. */
export const useSearchField = (way: SearchHandoff, onType: (text: string) => void) => {
  const dispatch = useAppDispatch();
  const { suggestions, getSuggestions, ...found } = useSuggestions();
  const [text, setText] = useState('');
  const type = (typed: string) => {
    setText(typed);
    onType(typed);
  };
  return {
    suggestions,
    field: {
      inputText: text,
      onChangeText: type,
      onSearch: (typed: string) => getSuggestions(typed, way),
      found,
    },
    /** One of the suggestions was chosen. */
    take: (suggestion: SearchSuggestion) => {
      Keyboard.dismiss();
      setText(suggestion.name);
      dispatch(onUpdateRecents(suggestion));
      // there is nothing more to choose from
      void getSuggestions('', way);
    },
    clear: () => {
      type('');
      void getSuggestions('', way);
    },
  };
};
