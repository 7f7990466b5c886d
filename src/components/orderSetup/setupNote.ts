/*
 * Picks the single text above the confirm button by going through the cases in order of
 * importance: a lost Monday deal, then a changed handoff, then a plain summary of when and where.
 */
import { serviceConstants } from '@/config/serviceConstants';
import { t } from '@/i18n/translate';
import type { OrderSetupValues } from '@/store/cart/selection';
import type { CartReward } from '@/types/cart';
import { formatSelectedDate } from '@/utils/orderTime';
import { openingText } from '@/utils/storeAvailability';
import type { StoreSelection } from '@/utils/storeSelection';
import { losesMondayDeal } from './draft';

/** Whether the cart still has the other handoff. */
export const changesHandoff = (setup: OrderSetupValues, { handoff }: StoreSelection) =>
  !!handoff && handoff.handoff !== setup.handoff;

/** The note above the confirm button: what the cart may lose, otherwise a summary of the order. */
export const setupNote = (
  setup: OrderSetupValues,
  selection: StoreSelection,
  rewards: readonly CartReward[],
  now?: number,
) => {
  // Only one note fits, so the order of the checks matters: if the change costs the deal and also
  // switches the handoff, just the deal is mentioned.
  if (losesMondayDeal(rewards, setup, now)) return t('orderinfooverlay.mondayDealError');
  const isDelivery = setup.handoff === serviceConstants.cart.deliveryMode;
  if (changesHandoff(setup, selection))
    return t(isDelivery ? 'accessiblityLabel.changeToDeliveryError' : 'accessiblityLabel.changeToPickupError');
  const soon = t(isDelivery ? 'orderinfooverlay.asapdelivery' : 'orderinfooverlay.asapbanner');
  // The fallbacks use `||` because an empty date must fall through too: first the chosen date,
  // then the restaurant's opening text, then as soon as possible.
  const when =
    formatSelectedDate(setup.time, setup.store ?? {}, now).date ||
    (setup.store && openingText(setup.store, now)) ||
    soon;
  return isDelivery || !setup.store ? when : `${setup.store.locationName} · ${when}`;
};
