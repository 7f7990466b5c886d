import type { ModifierNode } from '../../src/types/cart.ts';
import { listOf, recordOf, textOf } from '../body.ts';

/** The tree of choices as it was sent; what is no choice is left out. */
export const nodesOf = (sent: unknown): ModifierNode[] =>
  listOf(sent)
    .map(recordOf)
    .filter(({ id }) => textOf(id))
    .map(({ id, quantity, itemModifiers }) => ({
      id: textOf(id),
      quantity: Number(quantity),
      itemModifiers: nodesOf(itemModifiers),
    }));
