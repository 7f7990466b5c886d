/** A menu as it is written down by hand. `expand` makes the full records of it. */
import type { Badge, MenuProduct } from '../../src/types/menu.ts';
import type { NutritionKind } from './nutrition.ts';

export interface Dish {
  /** 101 becomes "pro-101". */
  number: number;
  name: string;
  /** Tells what it is made like: its nutrients and its picture follow. */
  kind: Exclude<NutritionKind, 'protein' | 'topping'>;
  /** A drawing's name, where it is not the one of this kind and name. */
  picture?: string;
  price: number;
  calories: number;
  /** With everything that can be added. */
  mostCalories?: number;
  text?: string;
  ingredients?: string;
  allergens?: string[];
  dietary?: string[];
  badges?: Badge[];
  /** Came on the menu a few days ago. */
  isNew?: boolean;
  groups?: Group[];
  set?: Partial<MenuProduct>;
}

export interface Group {
  name: string;
  choices: Choice[];
  mandatory?: boolean;
  /** The most choices that can be taken. */
  most?: number;
  /** A combo pack's group: so many items, each as often as wanted. */
  items?: number;
  /** Marked as countable like a pack's, though the dish is none. */
  isCountable?: boolean;
  isHidden?: boolean;
  isSubstitution?: boolean;
  /** The list of the product's record that names this group. */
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
  /** A drawing's name, where it is not the one of this name. */
  picture?: string;
  opens?: Group[];
}

export interface CategorySeed {
  name: string;
  /** The picture's name, where it is not this one. */
  picture?: string;
  dishes: Dish[];
  /** Names the tabs; each dish stands under the tab that lists its number. */
  tabs?: { name: string; numbers: number[] }[];
}

export interface MenuSeed {
  categories: CategorySeed[];
  /** Numbers of dishes that one more category shows again. */
  favourites?: { name: string; numbers: number[] };
  /** Numbers of the dishes that are offered beside others. */
  suggested: number[];
}

type ChoiceRow = [name: string, price: number, calories: number, more?: Partial<Choice>];

/** Choices of one kind, a row each. */
export const choices = (kind: NutritionKind, rows: ChoiceRow[]): Choice[] =>
  rows.map(([name, price, calories, more]) => ({ name, price, calories, kind, ...more }));

export const fanFave: Badge = { code: 'FF', text: 'Fan Fave', colorHex: '#120011', priority: 4 };
export const newBadge: Badge = { code: 'NW', text: 'New', colorHex: '#10725B', priority: 2 };
