import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** What the home page and the way to it share; starts anew with every launch. */
const homepage = createSlice({
  name: 'homepage',
  initialState: { hideSplash: false },
  reducers: {
    setSplashScreen: (state, { payload }: PayloadAction<boolean>) => {
      state.hideSplash = payload;
    },
  },
});

export const { setSplashScreen } = homepage.actions;
export const homepageReducer = homepage.reducer;
