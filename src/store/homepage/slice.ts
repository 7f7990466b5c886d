import { createSlice } from '@reduxjs/toolkit';
import type { HomeTemplate } from '@/types/content';
import { setters } from '../setters';

export interface HomepageState {
  templateLoader: boolean;
  homepageTemplate: HomeTemplate;
  /** The menu's own page, which has its promotion. */
  module: HomeTemplate;
  /** The stamp of the template. */
  lastUpdate: string;
  /** The splash may give way to the first screen. */
  hideSplash: boolean;
  /** The page that a tile asked for, opened once the order is set up. */
  fromHomeToPage: string;
  fromMenuToPage: string;
  /** The order type is to be confirmed before anything else. */
  confirmOrder: boolean;
  /** The menu found the store closed. */
  isTempClose: boolean;
}

const emptyTemplate: HomeTemplate = { id: '', name: '', slug: [], createdAt: '', updatedAt: '', modules: [] };

export const initialState: HomepageState = {
  templateLoader: false,
  homepageTemplate: emptyTemplate,
  module: emptyTemplate,
  lastUpdate: '',
  hideSplash: false,
  fromHomeToPage: '',
  fromMenuToPage: '',
  confirmOrder: false,
  isTempClose: false,
};

const { set } = setters<HomepageState>();

/** What the home page and the way to it share; starts anew with every launch. */
const homepage = createSlice({
  name: 'homepage',
  initialState,
  reducers: {
    // a splash that is over stays so: nobody would end a second one
    resetHomePageData: ({ hideSplash }) => ({ ...initialState, hideSplash }),
    setSplashScreen: set('hideSplash'),
    setFromHomeToPage: set('fromHomeToPage'),
    setFromMenuToPage: set('fromMenuToPage'),
    updateHomePage: set('homepageTemplate'),
    resetLastUpdate: (state) => {
      state.lastUpdate = '';
    },
    confirmOrder: set('confirmOrder'),
    isTempClose: set('isTempClose'),
  },
});

export const {
  resetHomePageData,
  setSplashScreen,
  setFromHomeToPage,
  setFromMenuToPage,
  updateHomePage,
  resetLastUpdate,
  confirmOrder,
  isTempClose,
} = homepage.actions;
export const homepageReducer = homepage.reducer;
