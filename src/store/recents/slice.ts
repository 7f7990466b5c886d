import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { SearchSuggestion } from '@/types/places';

const LIMIT = 10;

const initialState: SearchSuggestion[] = [];

/** Identifies a place. Its `id` is only its position in the search results. */
const placeKey = (place: SearchSuggestion) =>
  'placeId' in place ? place.placeId : `${place.latitude},${place.longitude}`;

/** The last places chosen in a search, the newest first. */
const recents = createSlice({
  name: 'Recents',
  initialState,
  reducers: {
    onUpdateRecents: (places, { payload }: PayloadAction<SearchSuggestion>) =>
      [payload, ...places.filter((place) => placeKey(place) !== placeKey(payload))].slice(0, LIMIT),
    onClearRecents: () => initialState,
  },
});

export const { onUpdateRecents, onClearRecents } = recents.actions;
export const recentsReducer = recents.reducer;
