import { createSlice } from '@reduxjs/toolkit';
import type { Menu } from '@/types/menu';
import { setters } from '../setters';

/** A menu with the restaurant that it was loaded for. */
export interface LoadedMenu extends Omit<Menu, 'fdaNutrition'> {
  locationId: string;
  /** In milliseconds since 1970. */
  loadedAt: number;
  fdaNutrition: Partial<Menu['fdaNutrition']>;
}

/** The menu of the chosen store, and what the screens around it tell one another. */
export interface MenuState {
  categories: LoadedMenu;
  /** The restaurant whose menu is being loaded; empty when none is. */
  categoriesLoader: string;
  /** Why there is no menu. */
  categoriesError: string;

  isMenuTabPressed: boolean;
}

export const noMenu: LoadedMenu = {
  locationId: '',
  loadedAt: 0,
  categories: [],
  subCategories: [],
  products: {},
  fdaNutrition: {},
  utensils: [],
};

export const initialState: MenuState = {
  categories: noMenu,
  categoriesLoader: '',
  categoriesError: '',
  isMenuTabPressed: false,
};

const { set } = setters<MenuState>();

const menu = createSlice({
  name: 'menu',
  initialState,
  reducers: {
    setMenuTabPressed: set('isMenuTabPressed'),
  },
});

export const { setMenuTabPressed } = menu.actions;
export const menuReducer = menu.reducer;
