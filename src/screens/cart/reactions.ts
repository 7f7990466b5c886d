import { pomelinCartErrors, serviceConstants } from '@/config/serviceConstants';
import type { TextKey } from '@/i18n/translate';
import type { CartState } from '@/store/cart/state';
import type { CartProduct } from '@/types/cart';
import type { ServiceError } from '@/types/envelope';
import type { Offer } from '@/utils/offers';

/** The result of a check of the cart. */
export interface CheckResult {
  /** From the service, or one of `appErrorCodes`. */
  code: string;
  message: string;
  /** Errors about single products. */
  errors: readonly ServiceError[];
  /** The order that was checked; see `isCurrentResult`. */
  order: Pick<CartState, 'products' | 'groupOrder' | 'store'>;
  offer: Offer | null;
}

/** Problems that the app itself finds. */
export const appErrorCodes = {
  /** The restaurant is closed now. */
  closed: serviceConstants.listItem.closed,
  /** The restaurant takes no more orders today. */
  closing: serviceConstants.listItem.closing,
  /** The restaurant takes no orders for a while, although the service accepts this one. */
  temporarilyClosed: serviceConstants.listItem.temporarilyClosed,
  /** Unavailable lines were removed from the cart. */
  linesRemoved: 'LINES REMOVED',
} as const;

/** What the guest can do instead. Each is a button whose text is in `modal`. */
export type Alternative = 'orderAhead' | 'findNewLocation' | 'addItem' | 'changeToPickup';

/** What the app does about a problem. */
export interface Reaction {
  /** The message; by default the service's own. */
  text?: TextKey;
  /** Opens a sheet with these buttons. Without a title, the first sentence of the message is used. */
  sheet?: { title?: TextKey; alternatives: readonly [Alternative, ...Alternative[]] };
  /** Shows the message at the lines concerned, and scrolls to the first. */
  isShownOnLines?: boolean;
  /** Disables the checkout until this has changed, and says so beside the button. */
  mustChange?: 'line' | 'time' | 'offer';
}

const closedNow: Reaction = {
  text: 'modal.selectDiffrentLocation',
  sheet: { title: 'modal.thisLocationIsCurrentlyClosed', alternatives: ['orderAhead', 'findNewLocation'] },
};

/** No order is possible there, now or later. */
const closed = (title: TextKey): Reaction => ({
  text: 'modal.pleaseSelectDifferentLocation',
  sheet: { title, alternatives: ['findNewLocation'] },
});

const { cartErrorCodes, errorDetails } = serviceConstants;

/** The problems that need more than a message. The first row with the same code and the same words applies. */
const reactions: readonly (Reaction & { code?: string; messagePart?: string })[] = [
  { code: appErrorCodes.closed, ...closedNow },
  { code: cartErrorCodes.RESTAURANT_TEMPORARILY_UNAVAILABLE, ...closedNow },
  {
    code: appErrorCodes.closing,
    text: 'modal.orderTimeUnavailableBody',
    sheet: { title: 'modal.orderTimeUnavailableTitle', alternatives: ['orderAhead', 'findNewLocation'] },
  },
  { code: appErrorCodes.temporarilyClosed, ...closed('modal.thisLocationIsTemporarilyClosed') },
  { code: errorDetails.TEMPORARILY_CLOSED, ...closed('modal.thisLocationIsTemporarilyClosed') },
  {
    code: errorDetails.PERMANENTLY_CLOSED,
    messagePart: errorDetails.STORE_CLOSED,
    ...closed('modal.thisLocationIsPermanentlyClosed'),
  },
  {
    code: errorDetails.PERMANENTLY_CLOSED,
    messagePart: pomelinCartErrors.resturantUnReachable,
    sheet: { title: 'modal.thisLoctionIsNotAvailableForOnlineOrdering', alternatives: ['findNewLocation'] },
  },
  { code: errorDetails.STORE_OUT_OF_HOURS, mustChange: 'time' },
  {
    messagePart: 'Only orders above $10.00 can be delivered',
    sheet: { title: 'modal.ordermustbeormorefordelivery', alternatives: ['addItem', 'changeToPickup'] },
  },
  // the other amounts are known only to the service
  { messagePart: 'can be delivered', sheet: { alternatives: ['addItem', 'changeToPickup'] } },
  { code: cartErrorCodes.MENU_ITEM_MISSING_REQUIRED_SELECTIONS, isShownOnLines: true, mustChange: 'line' },
];

/** The same code is used for a dish. The offer is meant only if no dish is named. */
export const isAboutOffer = ({ code, errors, offer }: CheckResult) =>
  offer !== null &&
  (code === serviceConstants.cart.dealNotApplicableCode ||
    (code === serviceConstants.cart.errorCode40012 && !errors.some(({ productId }) => productId)));

const offerReaction = ({ code, offer }: CheckResult): Reaction => ({
  text:
    offer?.kind === 'reward' && code === serviceConstants.cart.errorCode40012
      ? 'Rewards.rewardCantBeRedeemed'
      : 'deals.dealNotAvailable',
  mustChange: 'offer',
});

/** The reaction to any code without a row. */
const onLines: Reaction = { isShownOnLines: true };

/** If no line is concerned, only the message is shown. */
export const reactionTo = (checkResult: CheckResult, lines: readonly Pick<CartProduct, 'productId'>[]) => {
  const { code, message, errors } = checkResult;
  if (isAboutOffer(checkResult)) return offerReaction(checkResult);
  const reaction: Reaction =
    reactions.find((row) => (row.code ?? code) === code && message.includes(row.messagePart ?? '')) ?? onLines;
  return reaction.isShownOnLines && !lines.some((line) => hasError(line, errors)) ? {} : reaction;
};

export const hasError = ({ productId }: Pick<CartProduct, 'productId'>, errors: CheckResult['errors']) =>
  errors.some((error) => error.productId === productId);
