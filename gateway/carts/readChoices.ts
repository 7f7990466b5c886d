import type { ModifierNode } from '../../src/types/cart.ts';
import { listOf, recordOf, textOf } from '../body.ts';

/** Reads the tree of choices in a request. Skips entries without an id. */
export const readChoices = (value: unknown): ModifierNode[] =>
  listOf(value)
    .map(recordOf)
    .filter(({ id }) => textOf(id))
    .map(({ id, quantity, itemModifiers }) => ({
      id: textOf(id),
      quantity: Number(quantity),
      itemModifiers: readChoices(itemModifiers),
    }));
