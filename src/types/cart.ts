/**
 * The answers of the cart service. Amounts are in dollars, times are "YYYYMMDD HH:mm" in the restaurant's time zone.
 */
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
  /** The restaurant's `vxltId`. */
  locationId: string;
  products: CartProduct[];
  subTotal: number;
  total: number;
  tip: number;
  deliveryFee: number;
  taxes: { label: string; tax: number }[];
  fees: Fee[];
  taxesAndFees: number;
  /** The only amount that is a text: "0.00". */
  discount: string;
  discounts: { description: string }[];
  /** Has an entry if a promo code is applied. */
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
  /** The check of the availability has just removed some dishes. */
  isRemoved?: boolean;
  /** The car's details for a curbside pickup. */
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
  /** The price of one dish without its options: 9.5, and as text "9.5000". */
  basecost: number;
  cost: string;
  /** The price of the line with all options. */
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
  /** The selected options. Each one comes after the option that it belongs to. */
  selections: CartSelection[];
  /** The same options, by name. */
  itemModifiers: { choiceId: string; name: string }[];
}

/** A selected option of a cart line, with its group. */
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
  /** Missing if the option is no longer available. */
  isavailable?: boolean;
  isRemoved: boolean;
  images: { url: string }[];
  /** Only for tacos: the ids of the options above this one, and its own. All tacos of a pack have the same options. */
  parentItf?: string;
  /** The path in the menu. The level is one higher than there. */
  pathNode: PathNode;
}

/** An option in a request, with the options below it. There are up to three levels. */
export interface ModifierNode {
  id: string;
  quantity: number;
  itemModifiers?: ModifierNode[];
}

/** An offer that can be used for the cart. */
export interface CartReward {
  membershipid: number;
  /** "banked", "promo" or the number of the deal. */
  reference: string;
  rewardid: number;
  /** The deal's `id` in the member's list. */
  externalreference: string;
  label: string;
  type: string;
  value: number;
  applied: boolean;
  /** In dollars for "banked". */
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

/** The result of a validation. The cart can be ordered if `code` is "200". */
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
