/** The short form in which the menus are written. `productDetail.ts` creates the services' records from it. */
import type { Badge, MenuProduct } from '../../src/types/menu.ts';
import type { NutritionKind } from './nutrition.ts';

export interface Dish {
  /** 101 becomes "pro-101". */
  number: number;
  name: string;
  /** Determines its nutrition facts, and its picture together with the name. */
  kind: Exclude<NutritionKind, 'protein' | 'topping'>;
  /** The name of its picture, if it is not the default one for this kind and name. */
  picture?: string;
  price: number;
  calories: number;
  /** The calories with everything that can be added. */
  maxCalories?: number;
  text?: string;
  ingredients?: string;
  allergens?: string[];
  dietary?: string[];
  badges?: Badge[];
  isNew?: boolean;
  groups?: Group[];
  set?: Partial<MenuProduct>;
}

export interface Group {
  name: string;
  choices: Choice[];
  mandatory?: boolean;
  /** The highest number of choices. */
  maxChoices?: number;
  /** For a combo pack: how many items it has. Each choice can be taken several times. */
  items?: number;
  /** Each choice has a quantity, as in a pack. */
  isCountable?: boolean;
  isHidden?: boolean;
  isSubstitution?: boolean;
  /** The list of the product that also contains this group. */
  role?: 'sizes' | 'straws' | 'substitutions' | 'customize';
}

export interface Choice {
  name: string;
  price?: number;
  calories?: number;
  kind?: NutritionKind;
  allergens?: string[];
  isDefault?: boolean;
  soldOut?: boolean;
  /** The name of its picture, if it is not the default one for this name. */
  picture?: string;
  /** Further groups that appear once this is chosen. */
  opens?: Group[];
}

export interface CategorySeed {
  name: string;
  /** The name of its picture, if it is not `name`. */
  picture?: string;
  dishes: Dish[];
  /** The tabs of the category, with the numbers of their dishes. */
  tabs?: { name: string; numbers: number[] }[];
}

export interface MenuSeed {
  categories: CategorySeed[];
  /** An additional category with some of these dishes. */
  favourites?: { name: string; numbers: number[] };
  /** The numbers of the dishes that the app suggests. */
  suggested: number[];
}

type ChoiceRow = [name: string, price: number, calories: number, more?: Partial<Choice>];

export const choices = (kind: NutritionKind, rows: ChoiceRow[]): Choice[] =>
  rows.map(([name, price, calories, more]) => ({ name, price, calories, kind, ...more }));

export const fanFave: Badge = { code: 'FF', text: 'Fan Fave', colorHex: '#120011', priority: 4 };
export const newBadge: Badge = { code: 'NW', text: 'New', colorHex: '#10725B', priority: 2 };
