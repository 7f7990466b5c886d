import { createSlice } from '@reduxjs/toolkit';
import type { Menu } from '@/types/menu';
import { createFieldSetters } from '../createFieldSetters';

/** A menu and the restaurant it belongs to. */
export interface LoadedMenu extends Omit<Menu, 'fdaNutrition'> {
  locationId: string;
  /** In milliseconds since 1970. */
  loadedAt: number;
  fdaNutrition: Partial<Menu['fdaNutrition']>;
}

/** The menu of the selected restaurant. */
export interface MenuState {
  categories: LoadedMenu;
  /** The restaurant whose menu is loading, or empty. */
  categoriesLoader: string;
  /** Why there is no menu. */
  categoriesError: string;

  isMenuTabPressed: boolean;
}

export const emptyMenu: LoadedMenu = {
  locationId: '',
  loadedAt: 0,
  categories: [],
  subCategories: [],
  products: {},
  fdaNutrition: {},
  utensils: [],
};

export const initialState: MenuState = {
  categories: emptyMenu,
  categoriesLoader: '',
  categoriesError: '',
  isMenuTabPressed: false,
};

const { set } = createFieldSetters<MenuState>();

const menu = createSlice({
  name: 'menu',
  initialState,
  reducers: {
    setMenuTabPressed: set('isMenuTabPressed'),
  },
});

export const { setMenuTabPressed } = menu.actions;
export const menuReducer = menu.reducer;
