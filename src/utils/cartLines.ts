import type { CartProduct } from '@/types/cart';
import type { FavouriteProduct, FavouriteProductRequest } from '@/types/customer';
import type { GroupOrderParticipant } from '@/types/groupOrder';
import type { CartSummaryLine } from '@/types/userEvents';
import { isSameDish } from './favourites';
import { convertModifiers } from './modifierTree';

export const MAX_QUANTITY = 99;

/** The last line of the product without choices. Adding the product again increases this line. */
export const findPlainLine = <Line extends Pick<CartProduct, 'productId' | 'selections' | 'itemModifiers'>>(
  lines: readonly Line[],
  productId: string,
) =>
  lines
    .filter((line) => line.productId === productId && line.selections.length === 0 && line.itemModifiers.length === 0)
    .at(-1);

export const isProductFavorite = (productId: string, favourites: readonly FavouriteProduct[]) =>
  favourites.find(({ product }) => product.chainproductId === productId);

/** The request that saves a line as a favourite. */
export const formatProductsList = (
  line: Pick<CartProduct, 'productId' | 'selections'> &
    Partial<Pick<CartProduct, 'quantity' | 'recipient' | 'specialinstructions'>>,
  name: string,
  locationId: string,
): FavouriteProductRequest => ({
  locationId,
  id: line.productId,
  name,
  quantity: line.quantity || 1,
  recipient: line.recipient || 'recipient',
  specialInstructions: line.specialinstructions ?? '',
  itemModifiers: convertModifiers(line.selections),
});

interface CartLines {
  products: readonly CartProduct[];
  groupOrder: { participants?: readonly GroupOrderParticipant[] };
}

/** The lines of all participants; in a group order the host manages all of them. */
export const allLines = ({ products, groupOrder: { participants = [] } }: CartLines) => [
  ...products,
  ...participants.flatMap(({ cartItems }) => cartItems),
];

/**
 * A line of the cart that the guest `saw`, as it is now. A cart that has moved to another restaurant since then has given
 * all its lines new ids: there it is an equal dish of the same person.
 */
export const findLineAgain = (now: CartLines, saw: CartLines, line: CartProduct) => {
  const lines = allLines(now);
  const isMoved = !allLines(saw).some(({ id }) => lines.some((other) => other.id === id));
  const ownerOf = ({ groupOrder }: CartLines, { id }: CartProduct) =>
    getSelectedMemberId(groupOrder.participants ?? [], id);
  return lines.find((other) =>
    isMoved ? isSameDish(other, line) && ownerOf(now, other) === ownerOf(saw, line) : other.id === line.id,
  );
};

/** The id of the other member who owns the line, or an empty text. */
export const getSelectedMemberId = (participants: readonly GroupOrderParticipant[], lineId: number) =>
  participants.find(({ cartItems }) => cartItems.some(({ id }) => id === lineId))?.id ?? '';

/**
 * The message of a refusal. The service names a sold-out option by its id, "… ItemModifier: itf-12 …": then the message
 * has the names of the option and its line.
 */
export const readableMessage = (message: string, lines: readonly Pick<CartProduct, 'name' | 'itemModifiers'>[]) => {
  const soldOutId = /ItemModifier:\s*(itf-\d+)/.exec(message)?.[1];
  if (!soldOutId) return message;
  const match = lines
    .flatMap((line) => line.itemModifiers.map((choice) => ({ choice, line })))
    .filter(({ choice }) => choice.choiceId === soldOutId)
    .at(-1);
  return match ? notFound([match.choice.name], match.line.name) : 'Something went wrong. Please try again';
};

/** The message about choices that are no longer available. */
export const notFound = (choices: readonly string[], dish: string) => `Unable to find ${choices.join(', ')} of ${dish}`;

/** The lines in the form of the user service. */
export const getCartProduct = (
  lines: readonly Pick<CartProduct, 'productId' | 'quantity' | 'totalcost'>[],
): CartSummaryLine[] =>
  lines
    .filter(({ productId, quantity }) => productId && quantity)
    .map(({ productId, quantity, totalcost }) => ({ productId, quantity, productPrice: totalcost }));
