import type { Badge, MenuProduct, Nutrition, OrderedReference, PathNode, ProductImage, Reference } from './menu.ts';

/** A product with all its options. */
export interface ProductDetail extends Modifiers {
  product: MenuProduct;
  /** The ids of groups, or empty. `straws` are for smoothies. */
  sizes: Reference[];
  straws: Reference[];
  substitutions: Reference[];
  customize: Reference[];
}

/** Groups and options by their ids. */
export interface Modifiers {
  itemModifierGroups: Record<string, ModifierGroup>;
  itemModifiers: Record<string, Modifier>;
}

export interface ModifierGroup {
  id: string;
  name: string;
  seq: string;
  itmMod: OrderedReference[];
  mandatory: boolean;
  isHidden: boolean;
  isSubstitution: boolean;
  /** Its options can be selected more than once. */
  supportQty: boolean;
  /** Whole numbers as text. Empty is no limit. */
  minSlt: string;
  maxSlt: string;
  /** How many items a combo needs. */
  maxItmQty: string;
  qtyInc: string;
  itmQtyInc: string;
}

export interface Modifier {
  id: string;
  name: string;
  seq: string;
  isDefault: boolean;
  isAvailable: boolean;
  /** "0.5000" */
  cost: string;
  /** Shows the price with a "+". */
  adjParPrice: boolean;
  calories: string;
  nutrition: Nutrition;
  allergens: string[];
  badges: Badge[];
  images: { url: string }[];
  /** The groups that belong to this option. */
  itemModifierGroups: Reference[];
  /** The path to the option's own group. */
  pathNode: PathNode;
}

/** A suggested product. Its pictures are in `image`. */
export interface SuggestedProduct extends Omit<MenuProduct, 'images'>, Modifiers {
  image: ProductImage[];
  imgUrl: string;
}
