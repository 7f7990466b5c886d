/*
 * Turns a brand's seed into the menu and the lookup tables that go with it. Categories are first
 * filled up to the wanted size, then the test category and the utensils join, and each dish is
 * expanded into a detail keyed by its id. Categories and sub-categories hold references to those
 * ids, and the product list is taken from the same details, so both show the same product objects.
 */
import type { Menu, MenuCategory, MenuSubCategory, Reference } from '../../src/types/menu.ts';
import type { ProductDetail } from '../../src/types/product.ts';
import { brandDigit } from '../ids.ts';
import { dishPicture, picturePath } from '../pictures/pictureNames.ts';
import type { BrandName } from '../state.ts';
import { doviksMenu } from './doviks.ts';
import { inventDishes } from './inventDishes.ts';
import { dailyValues } from './nutrition.ts';
import { pomelinMenu } from './pomelin.ts';
import { createProductDetail } from './productDetail.ts';
import type { Dish, MenuSeed } from './seed.ts';
import { testCategory } from './testProducts.ts';

const menus: Record<BrandName, MenuSeed> = { pomelin: pomelinMenu, doviks: doviksMenu };

export interface BuiltMenu {
  menu: Menu;
  details: Record<string, ProductDetail>;
  /** Ids of the new products. */
  recent: string[];
  suggested: string[];
}

const idOf = (number: number) => `pro-${number}`;
const references = (numbers: number[]): Reference[] => numbers.map((number) => ({ id: idOf(number) }));

export interface MenuOptions {
  /** The least number of products. More are invented if needed. */
  size?: number;
  hasTestProducts?: boolean;
}

/** Builds a brand's menu in the format of the menu service. */
export const buildMenu = (brand: BrandName, { size = 0, hasTestProducts = true }: MenuOptions): BuiltMenu => {
  const seed = menus[brand];
  const digit = brandDigit(brand);
  // Invented dishes come first, so `size` counts neither the test products nor the utensils, which
  // are added on top.
  const allCategories = [
    ...inventDishes(seed.categories, size, digit),
    ...(hasTestProducts ? [testCategory(digit)] : []),
  ];
  const utensilDishes = utensils(digit);
  const dishes = [...allCategories.flatMap((category) => category.dishes), ...utensilDishes];
  // Later dishes replace earlier ones with the same number, so numbers have to be unique across
  // categories, test products and utensils.
  const details = Object.fromEntries(dishes.map((dish) => [idOf(dish.number), createProductDetail(dish)]));

  const subCategories: MenuSubCategory[] = [];
  const categories = allCategories.map(({ name, picture = name, dishes: own, tabs = [] }, index): MenuCategory => {
    const subCategory = tabs.map((tab) => {
      // Counts on across categories, because `subCategories` is shared by the whole loop: with
      // digit 1, the first two tabs become sub-101 and sub-102, whichever categories they belong
      // to.
      const id = `sub-${digit}0${subCategories.length + 1}`;
      subCategories.push({ id, name: tab.name, products: references(tab.numbers) });
      return { id };
    });
    const products = references(own.map(({ number }) => number));
    return { id: `cat-${digit}0${index + 1}`, name, images: images(picture), products, subCategory };
  });
  if (seed.favourites) {
    const { name, numbers } = seed.favourites;
    const products = references(numbers);
    // Inserted after the ids were given, so the test category behind it keeps its own. The
    // favourites stand right after the seed's categories; their fixed 09 stays unique while there
    // are fewer than nine others.
    categories.splice(seed.categories.length, 0, {
      id: `cat-${digit}09`,
      name,
      images: images(name),
      products,
      subCategory: [],
    });
  }

  return {
    menu: {
      categories,
      subCategories,
      products: Object.fromEntries(Object.entries(details).map(([id, { product }]) => [id, { product }])),
      fdaNutrition: dailyValues,
      utensils: [
        { isAvailable: true, products: utensilDishes.map(({ number }) => ({ id: idOf(number), isAvailable: true })) },
      ],
    },
    details,
    recent: dishes.filter(({ isNew }) => isNew).map(({ number }) => idOf(number)),
    suggested: seed.suggested.map(idOf),
  };
};

const images = (name: string) => [{ url: picturePath(dishPicture('category', name)) }];

/**
 * Utensils take the numbers from 81 in the brand's hundred: digit 1 gives 181, 182 and 183.
 */
const utensils = (digit: number): Dish[] =>
  ['Straw', 'Spoon', 'Bag'].map((name, index) => ({
    number: digit * 100 + 81 + index,
    name,
    kind: 'utensil',
    price: 0,
    calories: 0,
  }));
