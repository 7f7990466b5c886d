/*
 * Offers three ways to choose a restaurant for pickup, and a sheet that asks for a time. All of
 * them end in `take`, which has the order setup behind `setup` move the cart and then either shows
 * the refusal or goes on through `useWayOn`. The caller must render `sheet` as well as connect
 * `choices`, because `askTime` waits for an answer that is given in that sheet.
 */
import type { RefObject } from 'react';
import { QELDatePicker } from '@/components/orderSetup/QELDatePicker';
import type { OrderSetupHandle } from '@/components/orderSetup/QELOverlayTab';
import { QELModal } from '@/components/QELModal';
import type { Toast } from '@/components/QELToastMessage';
import { serviceConstants } from '@/config/serviceConstants';
import { useRemoteConfigNumber } from '@/hooks/useRemoteConfigNumber';
import { useSheet } from '@/hooks/useSheet';
import type { StoreLocation } from '@/types/store';
import { timeAt } from '@/utils/obstacle';
import type { WallTime } from '@/utils/storeClock';
import { useWayOn } from './useWayOn';

interface Shown {
  store: StoreLocation;
  onPick: (time: WallTime) => void;
}

/**
 * Selects a restaurant for pickup: moves the cart there and continues. If that is refused, the guest stays and reads
 * why. `wanted` is the wanted time, empty for "as soon as possible".
 */
export const useStoreChoice = (
  setup: RefObject<OrderSetupHandle | null>,
  tell: (toast: Toast) => void,
  wanted: WallTime,
) => {
  const goOn = useWayOn();
  const leadMinutes = useRemoteConfigNumber('orderAheadTime');
  const { shown, show, close, modal } = useSheet<Shown>();

  const take = async (store: StoreLocation, time: WallTime) => {
    const taken = await setup.current?.take({ handoff: serviceConstants.cart.picupMode, store, time });
    // Neither the refusal nor the next page may appear before `told` has settled.
    await taken?.told;
    if (taken?.refusal) tell({ type: 'error', message: taken.refusal, timeout: 6000 });
    else goOn();
  };

  const askTime = async (store: StoreLocation) => {
    // Stays undefined if the sheet closes without a choice; the cart is then left alone.
    let picked: WallTime | undefined;
    const onPick = (time: WallTime) => {
      picked = time;
      void close();
    };
    // `onPick` stores the time before it closes the sheet, so the time is known when this wait
    // ends.
    await show({ store, onPick });
    if (picked) await take(store, picked);
  };

  return {
    choices: {
      onSelect: (store: StoreLocation) => take(store, timeAt(store, wanted, leadMinutes)),
      // The empty time skips `askTime`, which would take an empty string for no choice.
      onOrderNow: (store: StoreLocation) => take(store, ''),
      onOrderAhead: askTime,
    },
    sheet: shown && (
      <QELModal
        {...modal}
        Content={
          <QELDatePicker
            store={shown.store}
            selectedDate={wanted}
            timeSelectionHandler={shown.onPick}
            onCloseDateModal={() => void close()}
          />
        }
      />
    ),
  };
};
