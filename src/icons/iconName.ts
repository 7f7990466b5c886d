import type { IconConfig as doviks } from './doviks';
import type { IconConfig as pomelin } from './pomelin';

/** What icons are called; not every brand has all. */
export type IconName = keyof typeof doviks | keyof typeof pomelin;
