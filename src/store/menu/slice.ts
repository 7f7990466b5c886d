import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { FavouriteProduct } from '@/types/customer';
import type { Menu, MenuSearchResult, Reference } from '@/types/menu';
import type { RecentOrder } from '@/types/order';
import type { ProductDetail } from '@/types/product';
import type { Alternates } from '@/utils/substitutions';
import { setters } from '../setters';

/** The menu of the chosen store, and what the screens around it tell one another. */
export interface MenuState {
  categories: Omit<Menu, 'utensils' | 'fdaNutrition'> & { fdaNutrition: Partial<Menu['fdaNutrition']> };
  categoriesLoader: boolean;
  categoriesError: string;
  /** Only the first group counts; its products stand under their names: "Straw", "Spoon", "Bag". */
  utensils: { isAvailable: boolean; products: Record<string, Reference & { isAvailable: boolean }> }[];
  /** The product loaded last. */
  products: ProductDetail | null;
  productsLoader: boolean;
  productsError: string;

  /** What the member has saved and ordered at this store. */
  favproducts: FavouriteProduct[];
  favproductsLoader: boolean;
  recentproducts: RecentOrder[];
  /** A product of these lists is on its way into the cart. */
  disableLoaderFavRecentAddtoCart: boolean;

  menuSearchResult: MenuSearchResult[];
  menuSearchError: boolean;
  /** The search field is to be emptied. */
  menuSearchClear: boolean;
  categorySubTabID: number;
  isMenuTabPressed: boolean;
  /** The menu found its store closed and sent the guest to the home page. */
  isMenuClicked: boolean;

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

export const initialState: MenuState = {
  categories: { categories: [], products: {}, fdaNutrition: {}, subCategories: [] },
  categoriesLoader: false,
  categoriesError: '',
  utensils: [],
  products: null,
  productsLoader: false,
  productsError: '',
  favproducts: [],
  favproductsLoader: false,
  recentproducts: [],
  disableLoaderFavRecentAddtoCart: false,
  menuSearchResult: [],
  menuSearchError: false,
  menuSearchClear: false,
  categorySubTabID: 0,
  isMenuTabPressed: false,
  isMenuClicked: false,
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
    resetMenuInitialState: () => initialState,
    setMenuSearchClear: set('menuSearchClear'),
    setMenuSearchResult: set('menuSearchResult'),
    setMenuSearchResultError: set('menuSearchError'),
    setCategorySubTabID: set('categorySubTabID'),
    setMenuIconClicked: set('isMenuClicked'),
    setMenuTabPressed: set('isMenuTabPressed'),
    setDisableFavRecentAddtoCartLoader: setAll('disableLoaderFavRecentAddtoCart'),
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
  resetMenuInitialState,
  setMenuSearchClear,
  setMenuSearchResult,
  setMenuSearchResultError,
  setCategorySubTabID,
  setMenuIconClicked,
  setMenuTabPressed,
  setDisableFavRecentAddtoCartLoader,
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
