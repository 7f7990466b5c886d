import type { CartProduct } from '@/types/cart';
import type { FavouriteProduct, FavouriteProductRequest } from '@/types/customer';
import type { GroupOrderParticipant } from '@/types/groupOrder';
import type { CartSummaryLine } from '@/types/userEvents';
import { convertModifiers } from './modifierTree';

/** How many of a product a line can hold. */
export const MOST = 99;

/** The last line that has the product without any choices: the one that grows when it is added again. */
export const findPlainLine = <Line extends Pick<CartProduct, 'productId' | 'selections' | 'itemModifiers'>>(
  lines: readonly Line[],
  productId: string,
) =>
  lines
    .filter((line) => line.productId === productId && line.selections.length === 0 && line.itemModifiers.length === 0)
    .at(-1);

export const isProductFavorite = (productId: string, favourites: readonly FavouriteProduct[]) =>
  favourites.find(({ product }) => product.chainproductId === productId);

/** The request that keeps a line as a favourite. */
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

/** Everybody's lines: in a group order its host sees to all of them. */
export const allLines = ({
  products,
  groupOrder: { participants = [] },
}: {
  products: readonly CartProduct[];
  groupOrder: { participants?: readonly GroupOrderParticipant[] };
}) => [...products, ...participants.flatMap(({ cartItems }) => cartItems)];

/** The member of a group order to whom a line belongs; empty when it is nobody's. */
export const getSelectedMemberId = (participants: readonly GroupOrderParticipant[], lineId: number) =>
  participants.find(({ cartItems }) => cartItems.some(({ id }) => id === lineId))?.id ?? '';

/** The option that a refusal names as sold out: "… ItemModifier: itf-12 …". */
export const getUnavailableItf = (message: string) => /ItemModifier:\s*(itf-\d+)/.exec(message)?.[1];

/** Tells the guest which option of which line that is. */
export const findItemModifierName = (
  choiceId: string,
  lines: readonly Pick<CartProduct, 'name' | 'itemModifiers'>[],
) => {
  const found = lines
    .flatMap((line) => line.itemModifiers.map((choice) => ({ choice, line })))
    .filter(({ choice }) => choice.choiceId === choiceId)
    .at(-1);
  return found ? notFound([found.choice.name], found.line.name) : 'Something went wrong. Please try again';
};

/** Names choices of a dish that cannot be had any more. */
export const notFound = (choices: readonly string[], dish: string) => `Unable to find ${choices.join(', ')} of ${dish}`;

/** The lines as the user service wants them told. */
export const getCartProduct = (
  lines: readonly Pick<CartProduct, 'productId' | 'quantity' | 'totalcost'>[],
): CartSummaryLine[] =>
  lines
    .filter(({ productId, quantity }) => productId && quantity)
    .map(({ productId, quantity, totalcost }) => ({ productId, quantity, productPrice: totalcost }));
