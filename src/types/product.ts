import type { Badge, MenuProduct, Nutrition, OrderedReference, PathNode, ProductImage, Reference } from './menu.ts';

/** A product with everything that can be chosen for it. */
export interface ProductDetail extends Modifiers {
  product: MenuProduct;
  /** These name groups; empty when unused. `straws` are offered with a smoothie. */
  sizes: Reference[];
  straws: Reference[];
  substitutions: Reference[];
  customize: Reference[];
}

/** Option groups and choices by their ids. */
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
  /** Its choices can be taken more than once. */
  supportQty: boolean;
  /** Whole numbers as text; empty: no limit. */
  minSlt: string;
  maxSlt: string;
  /** How many items a combo pack needs. */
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
  /** The price is shown with a "+". */
  adjParPrice: boolean;
  calories: string;
  nutrition: Nutrition;
  allergens: string[];
  badges: Badge[];
  images: { url: string }[];
  /** The groups that this choice opens. */
  itemModifierGroups: Reference[];
  /** The chain down to the choice's own group. */
  pathNode: PathNode;
}

/** A product offered beside others; its pictures stand in `image`. */
export interface SuggestedProduct extends Omit<MenuProduct, 'images'>, Modifiers {
  image: ProductImage[];
  imgUrl: string;
}
