/*
 * Decides whether a cart can be ordered by running a fixed list of checks and stopping at the
 * first that finds something. A check looks at the store, the wanted time, the lines or the offer,
 * and returns one message or an error for each line. Validation isn't read-only: the checks for
 * changed and swapped recipes rewrite the choices of the lines through `removeChoices`, so a
 * second call can answer differently.
 */
import type { CartProduct, ValidationAnswer, ValidationCode } from '../../src/types/cart.ts';
import type { ServiceError } from '../../src/types/envelope.ts';
import { isTestProduct } from '../menu/testProducts.ts';
import { isOpenAt, storeTime } from '../stores/storeTime.ts';
import type { CartDatabase, StoredCart } from './cartDatabase.ts';
import { cartRecord, unmetOfferTerm } from './cartRecord.ts';
import { missingChoiceGroups, withPrice } from './lines.ts';

/** Checks whether the cart can be ordered. Returns the errors of the first check that fails. */
export const validate = (database: CartDatabase, cart: StoredCart): ValidationAnswer => {
  for (const [code, check] of checks) {
    const result = check(cart, database);
    // A message becomes one error without a product, while false and undefined become an empty
    // list, which means the check has passed.
    const errors = typeof result === 'string' ? [{ message: result }] : result || [];
    if (errors.length > 0) return { code, errors };
  }
  return { code: '200', errors: [] };
};

/** Returns an error message for the whole cart, or an error for each line concerned. */
type Check = (cart: StoredCart, database: CartDatabase) => string | ServiceError[] | false | undefined;

/**
 * An order without a desired time is judged by the store's present wall time.
 */
const wantedTime = ({ store, desiredTime }: StoredCart, { clock }: CartDatabase) =>
  desiredTime ?? storeTime(store, clock.now());

/** The smallest order in dollars that is delivered. */
const deliveryMinimum = { pomelin: 12, doviks: 10 };

/**
 * A subtotal equal to the minimum passes: with doviks 9.99 fails and 10.00 doesn't. The message
 * appends ".00", so the minimums must be whole dollars.
 */
const belowDeliveryMinimum: Check = (cart, database) => {
  const minimum = deliveryMinimum[database.brand];
  const isBelow = cart.deliveryMode === 'dispatch' && cartRecord(database, cart).subTotal < minimum;
  return (
    isBelow &&
    `Only orders above $${minimum}.00 can be delivered. Your order was not placed and you will not be billed.`
  );
};

const soldOutLines: Check = ({ lines, store: { soldOut = [] } }) =>
  lines
    .filter(({ productId }) => isTestProduct('soldOutLater', productId) || soldOut.includes(productId))
    .map((line) => errorOf(line, `${line.name} is sold out.`));

/**
 * A product without details in the menu raises no error here.
 */
const linesWithoutChoice: Check = ({ lines }, { menu }) =>
  lines.flatMap((line) => {
    const detail = menu.details[line.productId];
    const needsChoice = detail !== undefined && missingChoiceGroups(detail, line).length > 0;
    return needsChoice ? [errorOf(line, `${line.name} needs a choice.`)] : [];
  });

/** A changed recipe loses its choices. The error is reported once for each line. */
const changedLines: Check = (cart) =>
  linesOf(cart, 'changedRecipe')
    .filter(({ id }) => !cart.reportedLines.includes(id))
    .map((line) => {
      // Recorded by line id, so the next validation skips this line and goes on to the later
      // checks.
      cart.reportedLines.push(line.id);
      removeChoices(cart, line, true);
      return errorOf(line, `${line.name} has changed.`);
    });

/**
 * Nothing is recorded here, and the product stays the same, so each validation that gets this far
 * reports the line again.
 */
const swappedLines: Check = (cart) =>
  linesOf(cart, 'swappedRecipe').map((line) => {
    removeChoices(cart, line, false);
    return errorOf(line, 'A substitution is not available.');
  });

/**
 * Picks out one unmet term for its own message. `offerNotValid` accepts any unmet term, so it has
 * to run after this check.
 */
const offerWithoutProduct: Check = (cart, database) =>
  unmetOfferTerm(database, cart) === 'products' && 'The reward item is not in the cart.';

/** The offer is for another weekday or for a larger order. */
const offerNotValid: Check = (cart, database) =>
  unmetOfferTerm(database, cart) && 'Your selected reward is not valid for this order.';

/**
 * The order is part of the behavior. The store is judged before the lines, so a closed store
 * doesn't use up the single report of a changed recipe. A code may appear more than once.
 */
const checks: [ValidationCode, Check][] = [
  ['400.26', ({ store }) => store.closed && 'Store is closed'],
  ['400.26', ({ store }) => store.unreachable && "Sorry, we're unable to contact Pomelin. Please try again later."],
  ['400.28', ({ store }) => (store.temporarilyClosed || !store.isAvailable) && 'Store is temporarily closed'],
  ['218', ({ store }) => !store.onlineAvailable && 'The restaurant is not available right now.'],
  [
    '400.27',
    (cart, database) => !isOpenAt(cart.store, wantedTime(cart, database)) && 'The store is closed at that time.',
  ],
  ['211', soldOutLines],
  [
    '224',
    (cart) => linesOf(cart, 'offTheMenu').map((line) => errorOf(line, `${line.name} is not offered at this time.`)),
  ],
  ['251', linesWithoutChoice],
  ['252', changedLines],
  [
    '1001',
    (cart) =>
      linesOf(cart, 'lastOneLeft')
        .filter(({ quantity }) => quantity > 1)
        .map((line) => ({ ...errorOf(line, 'Only 1 left.'), quantity: 1 })),
  ],
  ['400.12', swappedLines],
  ['400.13', belowDeliveryMinimum],
  ['400.12', offerWithoutProduct],
  ['400.45', offerNotValid],
];

const errorOf = ({ productId }: CartProduct, message: string): ServiceError => ({ message, productId });

/**
 * The result is a new array, so `removeChoices` can replace `cart.lines` while a caller goes
 * through it.
 */
const linesOf = ({ lines }: StoredCart, product: Parameters<typeof isTestProduct>[0]) =>
  lines.filter(({ productId }) => isTestProduct(product, productId));

/** Marks the line's choices as no longer available. With `isRemoved`, the guest also stops paying for them. */
const removeChoices = (cart: StoredCart, line: CartProduct, isRemoved: boolean) => {
  // `isavailable` is taken out of the record only to leave it off the copy.
  const selections = line.selections.map(({ itemModifierGrp, itemModifier: { isavailable, ...itemModifier } }) => ({
    itemModifierGrp,
    itemModifier: { ...itemModifier, isRemoved },
  }));
  // Finds the line by identity, so `line` must be the object now in the cart. The other lines keep
  // their identity, which lets several be changed in one pass. The price is worked out again from
  // the new selections.
  cart.lines = cart.lines.map((other) => (other === line ? withPrice({ ...line, selections }) : other));
};
