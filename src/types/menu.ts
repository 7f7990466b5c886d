/** The answers of the menu service. All numbers are texts. Prices have four decimals: "10.4900". */

export interface Reference {
  id: string;
}

/** `seq` is the position, as text. */
export interface OrderedReference extends Reference {
  seq: string;
}

/** The place of a product or an option in the menu: the ids above it, separated by commas. */
export interface PathNode {
  path: string;
  level: number;
}

export interface ProductImage {
  type: 'Hero' | 'Thumbnail';
  url: string;
}

/** The badge with the lowest priority is shown. */
export interface Badge {
  /** "FF" is the fan favourite. */
  code: string;
  text: string;
  /** "#120011" */
  colorHex: string;
  priority: number;
}

export type Nutrient =
  | 'totalFat'
  | 'saturatedFat'
  | 'transFat'
  | 'cholesterol'
  | 'sodium'
  | 'totalCarbohydrates'
  | 'dietaryFiber'
  | 'sugar'
  | 'protein';

export type Nutrition = Record<'servingSize' | 'calories' | Nutrient, string>;

export interface MenuProduct {
  id: string;
  name: string;
  desc: string;
  shortDesc: string;
  ingredients: string;
  cost: string;
  /** Shown instead of `cost`, unless it is empty. */
  defaultCost: string;
  isAvailable: boolean;
  isDisabled: boolean;
  isCustomized: boolean;
  isComboPack: boolean;
  hideSuggestions: boolean;
  allAllergensAreSubstitutable: boolean;
  minQty: string;
  minBasketQty: string;
  qtyInc: string;
  baseCal: string;
  maxCal: string;
  templateId: TemplateId;
  badges: Badge[];
  images: ProductImage[];
  nutrition: Nutrition;
  /** Lower case. */
  allergens: string[];
  dietary: string[];
  pathNode: PathNode;
  /** The top-level option groups. */
  itmModGrps: OrderedReference[];
  /** ISO 8601. A product is new for 14 days. */
  createdDate: string;
  updatedDate: string;
}

/** A pack of tacos and a single taco. They have a page of their own. */
export type TemplateId = 'MULTIPLE_ITEMS' | 'SINGLE_ITEM' | '';

export interface MenuSubCategory {
  id: string;
  name: string;
  products: Reference[];
}

export interface MenuCategory extends MenuSubCategory {
  images: { url: string }[];
  subCategory: Reference[];
}

/** Straws, spoons and bags. They are in no category. */
export interface Utensils {
  isAvailable: boolean;
  products: { id: string; isAvailable: boolean }[];
}

export interface Menu {
  categories: MenuCategory[];
  subCategories: MenuSubCategory[];
  products: Record<string, { product: MenuProduct }>;
  /** The recommended daily amounts. */
  fdaNutrition: Record<Nutrient, { value: string; unit: string }>;
  /** Only the first entry is used. */
  utensils: Utensils[];
}

export interface MenuSearchResult {
  productId: string;
  name: string;
  images: ProductImage[];
  allergens: string[];
  availability: boolean;
  isSubstitution: boolean;
}
