import { useState } from 'react';
import { Keyboard } from 'react-native';
import { onUpdateRecents } from '@/store/recents/slice';
import type { SearchSuggestion } from '@/types/places';
import type { SearchHandoff } from '@/types/store';
import { returnToHeading } from './headings';
import { useAppDispatch } from './store';
import { useSuggestions } from './useSuggestions';

/** A search field for places with its suggestions. `onType` receives each text that the guest types. */
export const useSearchField = (way: SearchHandoff, onType: (text: string) => void) => {
  const dispatch = useAppDispatch();
  const { getSuggestions, ...found } = useSuggestions();
  const [text, setText] = useState('');
  const type = (typed: string) => {
    setText(typed);
    onType(typed);
  };
  return {
    suggestions: found.suggestions,
    field: {
      inputText: text,
      onChangeText: type,
      onSearch: (typed: string) => getSuggestions(typed, way),
      found,
    },
    /** Call it when a suggestion was chosen. */
    take: (suggestion: SearchSuggestion) => {
      Keyboard.dismiss();
      setText(suggestion.name);
      dispatch(onUpdateRecents(suggestion));
      // close the list of suggestions
      void getSuggestions('', way);
      returnToHeading();
    },
    clear: () => {
      type('');
      void getSuggestions('', way);
    },
  };
};
