/*
 * Builds the readers for menus, search results, product details and suggestions from shared field
 * tables. In these tables a function such as `text` or `list(…)` makes a field required, while a
 * plain value is the default for a missing one, so the choice decides how much a bad value costs.
 * The product table serves the menu and the details and, without its images, the suggestions.
 * `productDetail` alone changes what it has read.
 */
import type {
  Badge,
  Menu,
  MenuProduct,
  MenuSearchResult,
  MenuSubCategory,
  Nutrition,
  OrderedReference,
  PathNode,
  ProductImage,
  Reference,
} from '@/types/menu';
import type { Modifier, ModifierGroup, Modifiers, ProductDetail, SuggestedProduct } from '@/types/product';
import { byId, type Fields, list, type Reader, record, text } from './read';

/**
 * These spellings are what callers get: 'HERO' is read as 'Hero'. Any other text that is not empty
 * is kept, and without one the image is unreadable.
 */
const imageTypes = ['Hero', 'Thumbnail'] as const;

/** Ignores the case, which varies. */
const imageType: Reader<ProductImage['type']> = (value) =>
  imageTypes.find((type) => type.toLowerCase() === String(value).toLowerCase()) ?? text(value);

export const image = record<ProductImage>({ type: imageType, url: text });
const reference = record<Reference>({ id: text });
const orderedReference = record<OrderedReference>({ id: text, seq: '' });
/**
 * The shorthand `text` is both the field's name and its reader, so a badge without a text is left
 * out.
 */
const badge = record<Badge>({ code: '', text, colorHex: '', priority: 0 });

/**
 * As a plain table this is filled in when missing: the product gets an empty path at level 0 and
 * is not lost.
 */
export const pathNode: Fields<PathNode> = { path: '', level: 0 };

const nutrition: Fields<Nutrition> = {
  servingSize: '',
  calories: '',
  totalFat: '',
  saturatedFat: '',
  transFat: '',
  cholesterol: '',
  sodium: '',
  totalCarbohydrates: '',
  dietaryFiber: '',
  sugar: '',
  protein: '',
};

const productFields: Fields<MenuProduct> = {
  id: text,
  name: text,
  desc: '',
  shortDesc: '',
  ingredients: '',
  cost: '',
  defaultCost: '',
  isAvailable: true,
  isDisabled: false,
  isCustomized: false,
  isComboPack: false,
  hideSuggestions: false,
  allAllergensAreSubstitutable: false,
  minQty: '',
  minBasketQty: '',
  qtyInc: '',
  baseCal: '',
  maxCal: '',
  templateId: '',
  badges: [badge],
  images: [image],
  nutrition,
  allergens: [text],
  dietary: [text],
  pathNode,
  itmModGrps: [orderedReference],
  createdDate: '',
  updatedDate: '',
};
const product = record(productFields);

/**
 * `products` uses `list` instead of brackets, so it is required. An empty list is accepted, but if
 * no reference in it can be read, the subcategory is lost.
 */
const subCategoryFields: Fields<MenuSubCategory> = { id: text, name: text, products: list(reference) };
const dailyAmount = { value: '', unit: '' };

/**
 * Without `categories` or `products` there is no menu. The other parts fall back to empty lists
 * and texts.
 */
export const menu = record<Menu>({
  categories: list({ ...subCategoryFields, images: [{ url: text }], subCategory: [reference] }),
  subCategories: [subCategoryFields],
  products: byId({ product }),
  fdaNutrition: {
    totalFat: dailyAmount,
    saturatedFat: dailyAmount,
    transFat: dailyAmount,
    cholesterol: dailyAmount,
    sodium: dailyAmount,
    totalCarbohydrates: dailyAmount,
    dietaryFiber: dailyAmount,
    sugar: dailyAmount,
    protein: dailyAmount,
  },
  utensils: [{ isAvailable: true, products: [{ id: text, isAvailable: true }] }],
});

export const searchResults = list(
  record<MenuSearchResult>({
    productId: text,
    name: text,
    images: [image],
    allergens: [text],
    availability: true,
    isSubstitution: false,
  }),
);

const group = record<ModifierGroup>({
  id: text,
  name: '',
  seq: '',
  itmMod: [orderedReference],
  mandatory: false,
  isHidden: false,
  isSubstitution: false,
  supportQty: false,
  minSlt: '',
  maxSlt: '',
  maxItmQty: '',
  qtyInc: '',
  itmQtyInc: '',
});

/**
 * A missing `pathNode` is read as an empty record, which lacks the required path, so `byId` leaves
 * the modifier out.
 */
const modifier = record<Modifier>({
  id: text,
  name: text,
  seq: '',
  isDefault: false,
  isAvailable: true,
  cost: '',
  adjParPrice: false,
  calories: '',
  nutrition,
  allergens: [text],
  badges: [badge],
  images: [{ url: text }],
  itemModifierGroups: [reference],
  // without a path the choice cannot be ordered
  pathNode: { path: text, level: 0 },
});

/**
 * Both maps are required: an empty one is fine, but a missing one costs the whole detail or
 * suggestion.
 */
const modifiers: Fields<Modifiers> = { itemModifierGroups: byId(group), itemModifiers: byId(modifier) };

const fullProduct = record<ProductDetail>({
  product,
  sizes: [reference],
  straws: [reference],
  substitutions: [reference],
  customize: [reference],
  ...modifiers,
});

/** A choice can be taken several times only in a pack, whatever its group says. */
export const productDetail: Reader<ProductDetail> = (value) => {
  // `record` and `byId` build new objects, so the change below does not touch the value passed in.
  const detail = fullProduct(value);
  // An unreadable product is a symbol, which has no fields and is returned as it is.
  if (typeof detail === 'object' && !detail.product.isComboPack)
    for (const group of Object.values(detail.itemModifierGroups)) group.supportQty = false;
  return detail;
};

/**
 * Suggestions carry their pictures in `image`, so `images` must not stay among the fields.
 */
const { images: _, ...suggestedFields } = productFields;
export const suggestedProduct = record<SuggestedProduct>({
  ...suggestedFields,
  ...modifiers,
  image: [image],
  imgUrl: '',
});
export const suggestions = list(suggestedProduct);
