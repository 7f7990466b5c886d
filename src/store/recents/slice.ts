import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { SearchSuggestion } from '@/types/places';

const LIMIT = 10;

const initialState: SearchSuggestion[] = [];

/** What tells two places apart; their `id` is only the position among the results of a search. */
const whereabouts = (place: SearchSuggestion) =>
  'placeId' in place ? place.placeId : `${place.latitude},${place.longitude}`;

/** The places chosen last in a search, the latest first. */
const recents = createSlice({
  name: 'Recents',
  initialState,
  reducers: {
    onUpdateRecents: (places, { payload }: PayloadAction<SearchSuggestion>) =>
      [payload, ...places.filter((place) => whereabouts(place) !== whereabouts(payload))].slice(0, LIMIT),
    onClearRecents: () => initialState,
  },
});

export const { onUpdateRecents, onClearRecents } = recents.actions;
export const recentsReducer = recents.reducer;
