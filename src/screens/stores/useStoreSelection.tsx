/*
 * Connects the buttons of a restaurant to the order sheet. A press leads to `selectStore` with a
 * time that is calculated, empty or picked in a date picker; the cart change is then confirmed,
 * and the guest either leaves the search or sees an error toast. `handlers` and `sheet` belong
 * together: without the rendered sheet, `askTime` has nowhere to get its time from.
 */
import type { RefObject } from 'react';
import { QELDatePicker } from '@/components/orderSetup/QELDatePicker';
import type { OrderSetupHandle } from '@/components/orderSetup/QELOverlayTab';
import { QELModal } from '@/components/QELModal';
import type { ToastOptions } from '@/components/QELToastMessage';
import { serviceConstants } from '@/config/serviceConstants';
import { useRemoteConfigNumber } from '@/hooks/useRemoteConfigNumber';
import { useSheet } from '@/hooks/useSheet';
import type { StoreLocation } from '@/types/store';
import { timeAt } from '@/utils/storeAvailability';
import type { LocalTime } from '@/utils/storeClock';
import { useLeaveSearch } from './useLeaveSearch';

/**
 * What the open sheet works with: the restaurant whose times it offers and the callback that takes
 * the answer.
 */
interface TimeQuestion {
  store: StoreLocation;
  onPick: (time: LocalTime) => void;
}

/**
 * Selects a restaurant for pickup: moves the cart there and continues. If that is refused, the guest stays and reads
 * why. `wantedTime` is empty for "as soon as possible".
 */
export const useStoreSelection = (
  orderSheet: RefObject<OrderSetupHandle | null>,
  showToast: (toast: ToastOptions) => void,
  wantedTime: LocalTime,
) => {
  const leaveSearch = useLeaveSearch();
  const leadMinutes = useRemoteConfigNumber('orderAheadTime');
  const { shown, show, close, modal } = useSheet<TimeQuestion>();

  const selectStore = async (store: StoreLocation, time: LocalTime) => {
    const result = await orderSheet.current?.confirmChange({ handoff: serviceConstants.cart.picupMode, store, time });
    // Waits until the messages of the change are closed, so that leaving the page or the error
    // toast does not cut them short.
    await result?.messagesClosed;
    if (result?.refusal) showToast({ type: 'error', message: result.refusal, timeout: 6000 });
    else leaveSearch();
  };

  const askTime = async (store: StoreLocation) => {
    // Shared between `onPick`, which writes it, and the code after the sheet, which reads it.
    // Closing the sheet without a choice leaves it undefined and selects nothing.
    let pickedTime: LocalTime | undefined;
    const onPick = (time: LocalTime) => {
      pickedTime = time;
      void close();
    };
    await show({ store, onPick });
    if (pickedTime) await selectStore(store, pickedTime);
  };

  return {
    handlers: {
      // Calculated at the press, because the time depends on the restaurant as well as on the
      // wanted time and the lead minutes.
      onSelect: (store: StoreLocation) => selectStore(store, timeAt(store, wantedTime, leadMinutes)),
      onOrderNow: (store: StoreLocation) => selectStore(store, ''),
      onOrderAhead: askTime,
    },
    sheet: shown && (
      <QELModal
        {...modal}
        Content={
          <QELDatePicker
            store={shown.store}
            selectedDate={wantedTime}
            timeSelectionHandler={shown.onPick}
            onCloseDateModal={() => void close()}
          />
        }
      />
    ),
  };
};
