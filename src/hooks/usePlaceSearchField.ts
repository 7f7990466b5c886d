import { useState } from 'react';
import { Keyboard } from 'react-native';
import { onUpdateRecents } from '@/store/recents/slice';
import type { SearchSuggestion } from '@/types/places';
import type { SearchHandoff } from '@/types/store';
import { refocusPageHeading } from './headings';
import { useAppDispatch } from './store';
import { useSearchSuggestions } from './useSearchSuggestions';

/** A search field for places with its suggestions. `onType` receives each text that the guest types. */
export const usePlaceSearchField = (handoff: SearchHandoff, onType: (text: string) => void) => {
  const dispatch = useAppDispatch();
  const { getSuggestions, ...result } = useSearchSuggestions();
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
      refocusPageHeading();
    },
    clear: () => {
      changeText('');
      void getSuggestions('', handoff);
    },
  };
};
