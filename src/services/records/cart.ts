/*
 * Describes the carts, lines, rewards and fees in the services' answers and builds readers from
 * the descriptions. A plain value such as `0` or `''` is the default for a missing field, while a
 * bare reader such as `text` or `number` gives none. One's own cart and a group's share
 * `cartFields`, and `cart` picks the reader for each answer. The smaller descriptions must stand
 * above those that use them, because the readers are built while the module loads.
 */
import type { Cart, CartProduct, CartReward, CartRewards, CartSelection, Fee, ValidationAnswer } from '@/types/cart';
import type { GroupCart, GroupOrderParticipant } from '@/types/groupOrder';
import { image, pathNode } from './menu';
import { type Fields, flag, list, number, optional, type Reader, record, text } from './read';

/**
 * Favourite products are read with this too, so a change here affects more than the cart.
 * `isavailable` and `parentItf` may be absent and get no default.
 */
export const selection = record<CartSelection>({
  itemModifierGrp: {
    id: '',
    name: '',
    mandatory: false,
    isHidden: false,
    isSubstitution: false,
    isSkipped: false,
    isRemoved: false,
  },
  itemModifier: {
    id: 0,
    choiceId: text,
    name: '',
    quantity: 1,
    cost: '',
    calories: '',
    isavailable: optional(flag),
    isRemoved: false,
    images: [{ url: text }],
    parentItf: optional(text),
    pathNode,
  },
});

/** A line is never dropped, because the guest pays for it. */
const line = record<CartProduct>({
  id: 0,
  productId: '',
  name: '',
  quantity: 1,
  basecost: 0,
  cost: '',
  totalcost: 0,
  templateId: '',
  recipient: '',
  specialinstructions: '',
  customdata: '',
  isAvailable: true,
  isRemoved: false,
  isCustomizable: false,
  isComboPack: false,
  images: [image],
  selections: [selection],
  itemModifiers: [{ choiceId: text, name: '' }],
});

const unsortedLines = list(line);

/** The services list the lines in any order. By their ids they stand in the order in which they were added. */
export const lines: Reader<CartProduct[]> = (value) => {
  const read = unsortedLines(value);
  // Lines with the ids 12, 7 and 9 come out as 7, 9, 12. A line without an id counts as 0 and so
  // stands before those with positive ids. If the value was not readable as a list, the result is
  // passed on unsorted.
  return Array.isArray(read) ? read.sort((one, other) => one.id - other.id) : read;
};

/**
 * Kept as fields, because both the cart and `cartRewards` nest it in a list.
 */
const reward: Fields<CartReward> = {
  membershipid: 0,
  reference: text,
  rewardid: 0,
  externalreference: '',
  label: '',
  type: '',
  value: 0,
  applied: false,
  quantityavailable: 0,
  quantityapplied: 0,
  description: '',
  fineprint: '',
  imageurl: '',
  expirationdate: '',
  items: [number],
  categories: [number],
};

/**
 * `amount` has no default, so that a missing amount is not taken for a fee of 0.
 */
export const fee: Fields<Fee> = { amount: number, description: '', note: '' };

/** A cart must say what is ordered, where, how, when, and what it costs. */
const cartFields: Fields<Cart> = {
  cartId: text,
  locationId: text,
  products: lines,
  subTotal: number,
  total: number,
  tip: number,
  deliveryFee: 0,
  taxes: [{ label: '', tax: number }],
  fees: [fee],
  taxesAndFees: 0,
  discount: '0.00',
  discounts: [{ description: text }],
  promotion: [{ discount: 0 }],
  appliedrewards: [reward],
  allowsTip: false,
  deliverymode: text,
  timemode: text,
  readyTime: '',
  desiredTime: optional(text),
  deliveryAddress: optional(record({ address: '', city: '', postalCode: '', building: '' })),
  isRemoved: optional(flag),
  customfields: [{ id: number, label: '', value: '', isrequired: false, scope: '', validationregex: '' }],
};

/**
 * `cartItems` uses `lines`, so the products of each participant are sorted as those of the cart
 * are.
 */
const participant: Fields<GroupOrderParticipant> = {
  id: text,
  userId: '',
  basketId: '',
  deviceId: '',
  type: 'GUEST',
  name: '',
  memberStatus: 'INPROGRESS',
  subTotal: 0,
  isMine: false,
  cartItems: lines,
};

/**
 * The spread makes a group's cart meet the same requirements as one's own, and `groupOrderId`
 * comes on top.
 */
export const groupCart = record<GroupCart>({
  ...cartFields,
  groupOrderId: text,
  groupBasketId: '',
  name: '',
  orderStatus: 'INPROGRESS',
  timeLimit: '',
  orderLimit: 0,
  minGroupOrderSubTotal: 0,
  maxGroupOrderSubTotal: 0,
  participants: list(participant),
});

const ownCart = record(cartFields);

/** Reads one's own cart or a group's. The app tells a group's by the field `groupOrderId`, which one's own does not have. */
export const cart: Reader<Cart | GroupCart> = (value) => {
  // The check for null must come before `in`, which throws on null. The last operand tests the
  // value itself, so a cart whose `groupOrderId` is null or empty is read as one's own.
  const isGroups = typeof value === 'object' && value !== null && 'groupOrderId' in value && value.groupOrderId;
  return (isGroups ? groupCart : ownCart)(value);
};

export const cartRewards = record<CartRewards>({ membership: { rewards: [reward] } });

/**
 * An error need not name a product or a quantity, so look for both before using them.
 */
export const validation = record<ValidationAnswer>({
  code: text,
  errors: [{ message: '', productId: optional(text), quantity: optional(number) }],
});
