/*
 * Shows a checkout problem in a modal and offers one button for each alternative that the problem
 * names. The sheet object supplies the problem, the modal's props and a close function whose
 * promise orders the steps: the modal closes first, then the chosen action opens the order sheet,
 * the store search or the menu. The order sheet receives the proposed change as an option, so
 * nothing is dispatched here.
 */
import { openStoreSearch } from '@/components/orderSetup/openStoreSearch';
import type { OrderSheetOptions } from '@/components/orderSetup/QELOverlayTab';
import { titleAndClickName } from '@/components/Prompt';
import { QELCartErrorModal } from '@/components/QELCartErrorModal';
import { serviceConstants } from '@/config/serviceConstants';
import { navigateToTab } from '@/hooks/rootNavigation';
import { useAppSelector } from '@/hooks/store';
import { useRemoteConfigNumber } from '@/hooks/useRemoteConfigNumber';
import type { useSheet } from '@/hooks/useSheet';
import { shownSetup } from '@/store/cart/selection';
import { tID } from '@/utils/testId';
import { orderTimes } from '@/utils/timeSlots';
import type { Alternative } from './reactions';
import type { CheckoutProblem } from './useCartCheck';

interface Props {
  sheet: ReturnType<typeof useSheet<CheckoutProblem>>;
  openSetup: (options: OrderSheetOptions) => void;
}

/** Says why the order cannot go on as it is, with buttons for the alternatives. */
export const CheckoutProblemSheet = ({ sheet: { shown, close, modal }, openSetup }: Props) => {
  const selection = useAppSelector(({ cartReducer }) => cartReducer.store);
  const leadMinutes = useRemoteConfigNumber('orderAheadTime');
  // The Record type makes the compiler demand an action here, and a test ID below, for every
  // Alternative.
  const actions: Record<Alternative, () => void> = {
    orderAhead: () => {
      const { store } = shownSetup(selection);
      // Proposes the first time that orderTimes gives for the lead minutes. Without a store, or
      // with an empty list, time is undefined, and the sheet still opens for a time change.
      openSetup({ choice: { time: store && orderTimes(store, leadMinutes)[0] }, isTimeChange: true });
    },
    changeToPickup: () => openSetup({ choice: { handoff: serviceConstants.cart.picupMode } }),
    findNewLocation: openStoreSearch,
    addItem: () => navigateToTab('menu'),
  };
  return (
    <QELCartErrorModal
      {...modal}
      iconName="warning"
      title={shown?.title ?? ''}
      subtitle={shown?.message ?? ''}
      buttons={(shown?.alternatives ?? []).map((alternative) => ({
        ...titleAndClickName(`modal.${alternative}`),
        // The action must wait for close(), because it may open another sheet while this one is
        // still on screen.
        onPress: () => void close().then(actions[alternative]),
        testID: testIDs[alternative],
      }))}
      isCrossButton
    />
  );
};

/**
 * Declared below the component that uses it, which works because it is read during rendering,
 * after the module has been evaluated.
 */
const testIDs: Record<Alternative, string> = {
  orderAhead: 'order_For_Later',
  findNewLocation: 'find_New_Location',
  addItem: tID('qellastpickup/add_item'),
  changeToPickup: tID('qellastpickup/change_to_pickup'),
};
