import { garden } from './garden.ts';
import { pantry } from './pantry.ts';

/** All food that dishes are garnished with, and that choices show. */
export const larder = { ...garden, ...pantry };

export type Food = keyof typeof larder;
