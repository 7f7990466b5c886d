import type { IconConfig as doviks } from './doviks';
import type { IconConfig as pomelin } from './pomelin';

/** The names of all icons. A brand may not have all of them. */
export type IconName = keyof typeof doviks | keyof typeof pomelin;
