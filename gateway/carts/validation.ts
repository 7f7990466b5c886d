import type { CartProduct, ValidationAnswer, ValidationCode } from '../../src/types/cart.ts';
import type { ServiceError } from '../../src/types/envelope.ts';
import { termsOf } from '../accounts/offers.ts';
import { isOpenAt, storeTime } from '../stores/storeTime.ts';
import type { CartBook, StoredCart } from './cartBook.ts';
import { cartRecord } from './cartRecord.ts';
import { missingChoices, withPrice } from './lines.ts';
import { weekdayOf } from './wallTime.ts';

/** Whether the cart can be ordered as it is; the first obstacle of the table wins. */
export const validate = (book: CartBook, cart: StoredCart): ValidationAnswer => {
  for (const [code, find] of obstacles) {
    const found = find(cart, book);
    const errors = typeof found === 'string' ? [{ message: found }] : found || [];
    if (errors.length > 0) return { code, errors };
  }
  return { code: '200', errors: [] };
};

/** What stands in the way: one message for the whole order, or one for each line concerned. */
type Obstacle = (cart: StoredCart, book: CartBook) => string | ServiceError[] | false | undefined;

const wantedTime = ({ store, desiredTime }: StoredCart, { clock }: CartBook) =>
  desiredTime ?? storeTime(store, clock.now());

/** Dollars below which nothing is delivered. */
const deliveryMinimum = { pomelin: 12, doviks: 10 };

const belowMinimum: Obstacle = (cart, book) => {
  const least = deliveryMinimum[book.brand];
  const isBelow = cart.deliveryMode === 'dispatch' && cartRecord(book, cart).subTotal < least;
  return (
    isBelow && `Only orders above $${least}.00 can be delivered. Your order was not placed and you will not be billed.`
  );
};

const unfinishedLines: Obstacle = ({ lines }, { menu }) =>
  lines.flatMap((line) => {
    const detail = menu.details[line.productId];
    const isUnfinished = detail !== undefined && missingChoices(detail, line).length > 0;
    return isUnfinished ? [errorOf(line, `${line.name} needs a choice.`)] : [];
  });

/** A changed recipe loses its choices. The guest is told once. */
const changedLines: Obstacle = (cart) =>
  fromShelf(cart, 94)
    .filter(({ id }) => !cart.reportedLines.includes(id))
    .map((line) => {
      cart.reportedLines.push(line.id);
      takeChoices(cart, line, true);
      return errorOf(line, `${line.name} has changed.`);
    });

const swappedLines: Obstacle = (cart) =>
  fromShelf(cart, 95).map((line) => {
    takeChoices(cart, line, false);
    return errorOf(line, 'A substitution is not available.');
  });

const offerWithoutProduct: Obstacle = ({ offer, lines }) => {
  const { products } = (offer && termsOf(offer.reward)) ?? {};
  const isMissing = products && !lines.some(({ productId }) => products.includes(productId));
  return isMissing && 'The reward item is not in the cart.';
};

/** Another day than the offer's, or a smaller order. */
const offerOutOfTerms: Obstacle = (cart, book) => {
  const { weekday, minimum = 0 } = (cart.offer && termsOf(cart.offer.reward)) ?? {};
  const isOut = (weekday && weekdayOf(wantedTime(cart, book)) !== weekday) || cartRecord(book, cart).subTotal < minimum;
  return isOut && 'Your selected reward is not valid for this order.';
};

const obstacles: [ValidationCode, Obstacle][] = [
  ['400.26', ({ store }) => store.closed && 'Store is closed'],
  ['400.26', ({ store }) => store.unreachable && "Sorry, we're unable to contact Pomelin. Please try again later."],
  ['400.28', ({ store }) => (store.temporarilyClosed || !store.isAvailable) && 'Store is temporarily closed'],
  ['218', ({ store }) => !store.onlineAvailable && 'The restaurant is not available right now.'],
  ['400.27', (cart, book) => !isOpenAt(cart.store, wantedTime(cart, book)) && 'The store is closed at that time.'],
  ['211', (cart) => fromShelf(cart, 92).map((line) => errorOf(line, `${line.name} is sold out.`))],
  ['224', (cart) => fromShelf(cart, 93).map((line) => errorOf(line, `${line.name} is not offered at this time.`))],
  ['251', unfinishedLines],
  ['252', changedLines],
  [
    '1001',
    (cart) =>
      fromShelf(cart, 91)
        .filter(({ quantity }) => quantity > 1)
        .map((line) => ({ ...errorOf(line, 'Only 1 left.'), quantity: 1 })),
  ],
  ['400.12', swappedLines],
  ['400.13', belowMinimum],
  ['400.12', offerWithoutProduct],
  ['400.45', offerOutOfTerms],
];

const errorOf = ({ productId }: CartProduct, message: string): ServiceError => ({ message, productId });

/** Lines with this product of the test shelf, whose products are numbered alike in both brands. */
const fromShelf = ({ lines }: StoredCart, shelf: number) =>
  lines.filter(({ productId }) => productId === `pro-1${shelf}` || productId === `pro-2${shelf}`);

/** The line's choices can no longer be had; those that are also removed cost nothing any more. */
const takeChoices = (cart: StoredCart, line: CartProduct, isRemoved: boolean) => {
  const selections = line.selections.map(({ itemModifierGrp, itemModifier: { isavailable, ...itemModifier } }) => ({
    itemModifierGrp,
    itemModifier: { ...itemModifier, isRemoved },
  }));
  cart.lines = cart.lines.map((other) => (other === line ? withPrice({ ...line, selections }) : other));
};
