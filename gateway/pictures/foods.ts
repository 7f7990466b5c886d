import { groceries } from './groceries.ts';
import { produce } from './produce.ts';

/** Drawings of single foods, which the pictures of dishes and choices use. */
export const foodDrawings = { ...produce, ...groceries };

export type Food = keyof typeof foodDrawings;
