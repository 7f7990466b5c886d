import { useState } from 'react';
import { Keyboard } from 'react-native';
import { onUpdateRecents } from '@/store/recents/slice';
import type { SearchSuggestion } from '@/types/places';
import type { SearchHandoff } from '@/types/store';
import { returnToHeading } from './headings';
import { useAppDispatch } from './store';
import { useSuggestions } from './useSuggestions';

/** A search field for places with its suggestions. `onType` receives each text that the guest types. */
export const useSearchField = (handoff: SearchHandoff, onType: (text: string) => void) => {
  const dispatch = useAppDispatch();
  const { getSuggestions, ...result } = useSuggestions();
  const [text, setText] = useState('');
  const changeText = (typed: string) => {
    setText(typed);
    onType(typed);
  };
  return {
    suggestions: result.suggestions,
    field: {
      inputText: text,
      onChangeText: changeText,
      onSearch: (typed: string) => getSuggestions(typed, handoff),
      result,
    },
    /** Call it when a suggestion was chosen. */
    selectSuggestion: (suggestion: SearchSuggestion) => {
      Keyboard.dismiss();
      setText(suggestion.name);
      dispatch(onUpdateRecents(suggestion));
      // close the list of suggestions
      void getSuggestions('', handoff);
      returnToHeading();
    },
    clear: () => {
      changeText('');
      void getSuggestions('', handoff);
    },
  };
};
