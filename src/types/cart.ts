/** A cart as the service keeps it. Money is a number of dollars; texts of time read "YYYYMMDD HH:mm", the store's clock. */
import type { ServiceError } from './envelope.ts';
import type { PathNode, ProductImage, TemplateId } from './menu.ts';

export type HandoffMode = 'pickup' | 'curbside' | 'drivethru' | 'dispatch';

export type TimeMode = 'asap' | 'schedule';

export interface Fee {
  amount: number;
  description: string;
  note: string;
}

export interface Cart {
  cartId: string;
  /** The store's ordering id. */
  locationId: string;
  products: CartProduct[];
  subTotal: number;
  total: number;
  tip: number;
  deliveryFee: number;
  taxes: { label: string; tax: number }[];
  fees: Fee[];
  taxesAndFees: number;
  /** The one amount that is a text: "0.00". */
  discount: string;
  discounts: { description: string }[];
  /** Has an entry while a promo code is applied. */
  promotion: { discount: number }[];
  appliedrewards: CartReward[];
  allowsTip: boolean;
  deliverymode: HandoffMode;
  timemode: TimeMode;
  readyTime: string;
  /** Only with `timemode` "schedule". */
  desiredTime?: string;
  /** Only with `deliverymode` "dispatch". */
  deliveryAddress?: { address: string; city: string; postalCode: string; building: string };
  /** The questions about the car at the curb. */
  customfields: CustomField[];
}

export interface CustomField {
  id: number;
  label: string;
  value: string;
  isrequired: boolean;
  scope: string;
  validationregex: string;
}

/** A line of a cart. */
export interface CartProduct {
  id: number;
  productId: string;
  name: string;
  quantity: number;
  /** The price of one without its choices: 9.5, and as text "9.5000". */
  basecost: number;
  cost: string;
  /** The price of the line, choices included. */
  totalcost: number;
  templateId: TemplateId;
  recipient: string;
  specialinstructions: string;
  customdata: string;
  isAvailable: boolean;
  isRemoved: boolean;
  isCustomizable: boolean;
  isComboPack: boolean;
  images: ProductImage[];
  /** The choices, parent before child. */
  selections: CartSelection[];
  /** The same choices, only named. */
  itemModifiers: { choiceId: string; name: string }[];
}

/** A choice of a cart line, with its group. */
export interface CartSelection {
  itemModifierGrp: {
    id: string;
    name: string;
    mandatory: boolean;
    isHidden: boolean;
    isSubstitution: boolean;
    isSkipped: boolean;
    isRemoved: boolean;
  };
  itemModifier: SelectedModifier;
}

export interface SelectedModifier {
  id: number;
  choiceId: string;
  name: string;
  quantity: number;
  /** "1.5000" */
  cost: string;
  calories: string;
  /** Missing when the choice can no longer be had. */
  isavailable?: boolean;
  isRemoved: boolean;
  images: { url: string }[];
  /** The chain of choice ids, own id last: only for tacos, whose packs share their choices. */
  parentItf?: string;
  /** The menu's path; the level is one higher than in the menu. */
  pathNode: PathNode;
}

/** A choice as it is sent, with the choices made under it: at most three levels. */
export interface ModifierNode {
  id: string;
  quantity: number;
  itemModifiers?: ModifierNode[];
}

/** An offer that the cart's store takes. */
export interface CartReward {
  membershipid: number;
  /** "banked", "promo" or the deal's own number. */
  reference: string;
  rewardid: number;
  /** The `id` of the deal in the member's list. */
  externalreference: string;
  label: string;
  type: string;
  value: number;
  applied: boolean;
  /** For "banked" in dollars. */
  quantityavailable: number;
  quantityapplied: number;
  description: string;
  fineprint: string;
  imageurl: string;
  /** "YYYYMMDD HH:mm" in UTC. */
  expirationdate: string;
  items: number[];
  categories: number[];
}

export interface CartRewards {
  membership: { rewards: CartReward[] };
}

/** The cart after a check; `isRemoved` when lines were taken out. */
export interface CheckedCart extends Cart {
  isRemoved?: true;
}

/** The cart at its new store, with the names of what stayed behind. */
export interface TransferredCart extends Cart {
  itemsNottransferred: string[];
}

/** The cart after an offer was applied or taken off. */
export interface RewardedCart extends Cart {
  code: '200';
}

/** The cart after a change of the handoff. */
export interface HandedOffCart extends Cart {
  /** The cart's id. */
  id: string;
  deliveryMode: HandoffMode;
}

/** The verdict on a cart: it can be ordered when `code` is "200". */
export interface ValidationAnswer {
  code: ValidationCode;
  errors: ServiceError[];
}

export type ValidationCode =
  | '200'
  | '211'
  | '218'
  | '224'
  | '251'
  | '252'
  | '1001'
  | '400.12'
  | '400.13'
  | '400.26'
  | '400.27'
  | '400.28'
  | '400.45'
  | '410.1'
  | '410.2';
