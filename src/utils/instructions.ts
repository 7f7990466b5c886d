/*
 * Looks up what to tell the guest for a handoff mode: the restaurant's own text, found among its
 * labels by key, and a heading. A label without a text is passed over, and without any match the
 * message is undefined.
 */
import { serviceConstants } from '@/config/serviceConstants';
import { t } from '@/i18n/translate';
import type { HandoffMode } from '@/types/cart';
import type { StoreLabel } from '@/types/store';

const keys: Record<HandoffMode, StoreLabel['key']> = {
  pickup: serviceConstants.confirmation.counterpickup_instructions,
  curbside: serviceConstants.confirmation.curbsidepickup_instructions,
  drivethru: serviceConstants.confirmation.drivethru_instructions,
  dispatch: serviceConstants.confirmation.dispatch_instructions,
};

/** The restaurant's instructions for picking up the order. */
export const getInstructionMessage = (labels: readonly StoreLabel[], mode: HandoffMode) =>
  labels.find(({ key, value }) => key === keys[mode] && value)?.value;

/** The heading of the instructions. */
export const getInstructionHeader = (mode: HandoffMode) => {
  // Built on each call, so `t` translates at that moment and not once on loading.
  const headings = {
    pickup: t('checkout.pickupAtRestaurant'),
    curbside: 'Pickup Curbside',
    drivethru: 'Drive Thru',
    dispatch: '',
  };
  return headings[mode];
};
