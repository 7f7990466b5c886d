import type { Menu } from '@/types/menu';

/** A menu and the restaurant it belongs to. */
export interface LoadedMenu extends Omit<Menu, 'fdaNutrition'> {
  locationId: string;
  fdaNutrition: Partial<Menu['fdaNutrition']>;
}

/** The menu of the selected restaurant. */
export interface MenuState {
  categories: LoadedMenu;
  /** In milliseconds since 1970. Not stored: each time would store the whole menu again. */
  categoriesLoadedAt: number;
  /** The restaurant whose menu is loading, or empty. */
  categoriesLoader: string;
  /** Why there is no menu. */
  categoriesError: string;
}

export const emptyMenu: LoadedMenu = {
  locationId: '',
  categories: [],
  subCategories: [],
  products: {},
  fdaNutrition: {},
  utensils: [],
};

export const initialState: MenuState = {
  categories: emptyMenu,
  categoriesLoadedAt: 0,
  categoriesLoader: '',
  categoriesError: '',
};
