import { groceries } from './groceries.ts';
import { produce } from './produce.ts';

/** All food that dishes are garnished with, and that choices show. */
export const foodDrawings = { ...produce, ...groceries };

export type Food = keyof typeof foodDrawings;
