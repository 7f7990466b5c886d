import { createSlice } from '@reduxjs/toolkit';
import type { HomeTemplate } from '@/types/content';
import { setters } from '../setters';

/** A home page, and what it is the page of. */
export interface HomePage {
  homepageTemplate: HomeTemplate;
  /** The service's stamp, which changes with every change of the page; empty when it is not known. */
  lastUpdate: string;
  /** The member, or 0 for a guest; null before there is a page. */
  userId: number | null;
  /** The restaurant's ordering id. */
  locationId: string;
}

export interface HomepageState extends HomePage {
  /** The menu's own page, which has its promotion. */
  module: HomeTemplate;
  /** The splash may give way to the first screen. */
  hideSplash: boolean;
}

const emptyTemplate: HomeTemplate = { id: '', name: '', slug: [], createdAt: '', updatedAt: '', modules: [] };

export const initialState: HomepageState = {
  homepageTemplate: emptyTemplate,
  lastUpdate: '',
  userId: null,
  locationId: '',
  module: emptyTemplate,
  hideSplash: false,
};

const { set, setAll } = setters<HomepageState>();

/** What the home page and the way to it share; starts anew with every launch. */
const homepage = createSlice({
  name: 'homepage',
  initialState,
  reducers: {
    setSplashScreen: set('hideSplash'),
    updateHomePage: setAll('homepageTemplate', 'lastUpdate', 'userId', 'locationId'),
  },
});

export const { setSplashScreen, updateHomePage } = homepage.actions;
export const homepageReducer = homepage.reducer;
