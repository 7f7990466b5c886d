import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Menu } from '@/types/menu';
import type { Alternates } from '@/utils/substitutions';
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

  /** Whether a suggested product came into the cart, or why not. */
  isSuccessAddCartSuggestedSell: boolean;
  sgslErrorMesssage: string;

  /** What is swapped in the product on the screen, under which option, and what stands there by default. */
  alternateIngredient: Alternates;
  substituteITF: string;
  substitutionDefault: Record<string, string>;
  isSubstitutionSaved: boolean;
  isSubstitutionReset: boolean;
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
  isSuccessAddCartSuggestedSell: false,
  sgslErrorMesssage: '',
  alternateIngredient: {},
  substituteITF: '',
  substitutionDefault: {},
  isSubstitutionSaved: false,
  isSubstitutionReset: false,
};

const { set, setAll } = setters<MenuState>();

const menu = createSlice({
  name: 'menu',
  initialState,
  reducers: {
    setMenuTabPressed: set('isMenuTabPressed'),
    setSuccessAddCartSuggestedSell: setAll('isSuccessAddCartSuggestedSell', 'sgslErrorMesssage'),
    resetAlternateIngredients: set('alternateIngredient'),
    setEditAlternateIngredients: set('alternateIngredient'),
    setAlternateIngredients: (state, { payload }: PayloadAction<Alternates>) => {
      Object.assign(state.alternateIngredient, payload);
    },
    setSubstituteITF: set('substituteITF'),
    setSubstitutionDefault: set('substitutionDefault'),
    setSubstitutionSaved: set('isSubstitutionSaved'),
    resetSubstitutionStatus: set('isSubstitutionReset'),
  },
});

export const {
  setMenuTabPressed,
  setSuccessAddCartSuggestedSell,
  resetAlternateIngredients,
  setEditAlternateIngredients,
  setAlternateIngredients,
  setSubstituteITF,
  setSubstitutionDefault,
  setSubstitutionSaved,
  resetSubstitutionStatus,
} = menu.actions;
export const menuReducer = menu.reducer;
