import { createSlice } from '@reduxjs/toolkit';
import type { HomeTemplate } from '@/types/content';
import { createFieldSetters } from '../createFieldSetters';

/** A home page with the person and restaurant it belongs to. */
export interface LoadedHomePage {
  homepageTemplate: HomeTemplate;
  /** Changes with every change of the page; empty if unknown. */
  lastUpdate: string;
  /** The member's id, 0 for a guest, null while there is no page. */
  userId: number | null;
  /** The restaurant's `vxltId`. */
  locationId: string;
}

export interface HomepageState extends LoadedHomePage {
  /** The menu's own module, with its promotion. */
  module: HomeTemplate;
  /** The splash screen may close. */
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

const { set, setAll } = createFieldSetters<HomepageState>();

/** Reset at every launch. */
const homepage = createSlice({
  name: 'homepage',
  initialState,
  reducers: {
    /** `true` lets the splash screen close. */
    setSplashScreen: set('hideSplash'),
    /** Stores a loaded home page. */
    updateHomePage: setAll('homepageTemplate', 'lastUpdate', 'userId', 'locationId'),
  },
});

export const { setSplashScreen, updateHomePage } = homepage.actions;
export const homepageReducer = homepage.reducer;
