import { pomelinCartErrors, serviceConstants } from '@/config/serviceConstants';
import type { TextKey } from '@/i18n/translate';
import type { CartProduct } from '@/types/cart';
import type { ServiceError } from '@/types/envelope';
import type { Offer } from '@/utils/offers';
import type { StoreSelection } from '@/utils/storeSelection';

/** What a check of the cart has found. */
export interface Finding {
  /** The service's, or one of `ownCodes`. */
  code: string;
  message: string;
  /** What was said about single products. */
  errors: readonly ServiceError[];
  /** The order that it is about; see `holdsFor`. */
  lines: string;
  setup: StoreSelection;
  offer: Offer | null;
}

/** What the app itself finds out. */
export const ownCodes = {
  /** The restaurant is closed now. */
  closed: serviceConstants.listItem.closed,
  /** It takes no more orders for today. */
  closing: serviceConstants.listItem.closing,
  /** It takes no orders for some time, though the service has nothing against this one. */
  temporarilyClosed: serviceConstants.listItem.temporarilyClosed,
  /** Lines that cannot be had any more were taken out of the cart. */
  linesRemoved: 'LINES REMOVED',
} as const;

/** How the guest can go on; each is a button that `modal` has a text for. */
export type Way = 'orderAhead' | 'findNewLocation' | 'addItem' | 'changeToPickup';

/** What follows from a finding. */
export interface Reaction {
  /** What the guest reads; the service's words where there is none. */
  text?: TextKey;
  /** A sheet asks how to go on; without a title the first sentence of the message is it. */
  asks?: { title?: TextKey; ways: readonly [Way, ...Way[]] };
  /** It is told on the lines concerned, of which the first comes into view. */
  isOnLines?: boolean;
  /** The checkout rests until something about the order has changed; what to change stands beside its button. */
  mustChange?: 'line' | 'time' | 'offer';
}

const closedNow: Reaction = {
  text: 'modal.selectDiffrentLocation',
  asks: { title: 'modal.thisLocationIsCurrentlyClosed', ways: ['orderAhead', 'findNewLocation'] },
};

/** No order can be had there, now or later. */
const closed = (title: TextKey): Reaction => ({
  text: 'modal.pleaseSelectDifferentLocation',
  asks: { title, ways: ['findNewLocation'] },
});

const { cartErrorCodes, errorDetails } = serviceConstants;

/** Every finding that has more to it than a message. The first row counts whose code is the same and whose words were said. */
const table: readonly (Reaction & { code?: string; says?: string })[] = [
  { code: ownCodes.closed, ...closedNow },
  { code: cartErrorCodes.RESTAURANT_TEMPORARILY_UNAVAILABLE, ...closedNow },
  {
    code: ownCodes.closing,
    text: 'modal.orderTimeUnavailableBody',
    asks: { title: 'modal.orderTimeUnavailableTitle', ways: ['orderAhead', 'findNewLocation'] },
  },
  { code: ownCodes.temporarilyClosed, ...closed('modal.thisLocationIsTemporarilyClosed') },
  { code: errorDetails.TEMPORARILY_CLOSED, ...closed('modal.thisLocationIsTemporarilyClosed') },
  {
    code: errorDetails.PERMANENTLY_CLOSED,
    says: errorDetails.STORE_CLOSED,
    ...closed('modal.thisLocationIsPermanentlyClosed'),
  },
  {
    code: errorDetails.PERMANENTLY_CLOSED,
    says: pomelinCartErrors.resturantUnReachable,
    asks: { title: 'modal.thisLoctionIsNotAvailableForOnlineOrdering', ways: ['findNewLocation'] },
  },
  { code: errorDetails.STORE_OUT_OF_HOURS, mustChange: 'time' },
  {
    says: 'Only orders above $10.00 can be delivered',
    asks: { title: 'modal.ordermustbeormorefordelivery', ways: ['addItem', 'changeToPickup'] },
  },
  // elsewhere it is another amount, which only the service knows
  { says: 'can be delivered', asks: { ways: ['addItem', 'changeToPickup'] } },
  { code: cartErrorCodes.MENU_ITEM_MISSING_REQUIRED_SELECTIONS, isOnLines: true, mustChange: 'line' },
  { code: cartErrorCodes.MENU_ITEM_REQUIREMENTS_NOT_MET, isOnLines: true },
  { code: cartErrorCodes.MENU_ITEM_EIGHTY_SIXED, isOnLines: true },
  { code: cartErrorCodes.MENU_ITEM_NOT_OFFERED, isOnLines: true },
  { code: cartErrorCodes.QUANTITY_NOT_AVAILABLE, isOnLines: true },
  { code: cartErrorCodes.SUBSTITUTIONS_NOT_AVAILABLE, isOnLines: true },
];

/** By the same code the service refuses a dish; the offer is meant only where no dish is named. */
export const isAboutOffer = ({ code, errors, offer }: Finding) =>
  offer !== null &&
  (code === serviceConstants.cart.dealNotApplicableCode ||
    (code === serviceConstants.cart.errorCode40012 && !errors.some(({ productId }) => productId)));

const offerReaction = ({ code, offer }: Finding): Reaction => ({
  text:
    offer?.kind === 'reward' && code === serviceConstants.cart.errorCode40012
      ? 'Rewards.rewardCantBeRedeemed'
      : 'deals.dealNotAvailable',
  mustChange: 'offer',
});

/** Where none of the lines is concerned, there is only the message. */
export const reactionTo = (finding: Finding, lines: readonly Pick<CartProduct, 'productId'>[]) => {
  const { code, message, errors } = finding;
  if (isAboutOffer(finding)) return offerReaction(finding);
  const reaction: Reaction = table.find((row) => (row.code ?? code) === code && message.includes(row.says ?? '')) ?? {};
  return reaction.isOnLines && !lines.some((line) => isConcerned(line, errors)) ? {} : reaction;
};

export const isConcerned = ({ productId }: Pick<CartProduct, 'productId'>, errors: Finding['errors']) =>
  errors.some((error) => error.productId === productId);
