/*
 * Describes the ways to pick up an order and selects those that fit both the brand and the
 * restaurant's options.
 */
import { checkAppBrandName } from '@/config/brand';
import type { TextKey } from '@/i18n/translate';
import type { HandoffMode } from '@/types/cart';
import type { PickupOption } from '@/types/store';

interface PickupMethod {
  mode: Exclude<HandoffMode, 'dispatch'>;
  title: string;
  label: TextKey;
}

const inside: PickupMethod = { mode: 'pickup', title: 'Inside', label: 'accessiblityLabel.inside' };
const curbside: PickupMethod = { mode: 'curbside', title: 'Curbside', label: 'accessiblityLabel.curbside' };
const driveThru: PickupMethod = { mode: 'drivethru', title: 'Drive Thru', label: 'accessiblityLabel.drivethru' };

/** The pickup methods of a restaurant. The counter is always one. The smoothie brand has no curbside pickup. */
export const pickupMethods = (options: readonly PickupOption[] = []): PickupMethod[] => {
  const others = checkAppBrandName('doviks') ? [curbside, driveThru] : [driveThru];
  // Options are compared in lower case, so "CurbSide" matches the mode "curbside". The result
  // follows the order of this list and not that of the options.
  return [inside, ...others.filter(({ mode }) => options.some((option) => option.toLowerCase() === mode))];
};
