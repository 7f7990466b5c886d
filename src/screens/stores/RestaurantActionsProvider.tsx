import { type PropsWithChildren, useRef } from 'react';
import { useStore } from 'react-redux';
import type { ToastHandle, ToastOptions } from '@/components/QELToastMessage';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useCurrentTime } from '@/hooks/useCurrentTime';
import { useNavigations } from '@/hooks/useNavigations';
import { useRemoteConfigNumber } from '@/hooks/useRemoteConfigNumber';
import { useSheet } from '@/hooks/useSheet';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import type { RootState } from '@/store/state';
import type { ReturnTarget } from '@/types/routes';
import type { StoreLocation } from '@/types/store';
import { takesOrderAt } from '@/utils/storeAvailability';
import { orderAheadBounds } from '@/utils/timeSlots';
import { type RestaurantSheetState, RestaurantSheets } from './RestaurantSheets';
import { RestaurantActionsContext, type RestaurantActionsContextValue } from './restaurantActionsContext';
import type { RestaurantActionName } from './storeStatusAndActions';
import { useFavouriteStore } from './useFavouriteStore';

/** Handles a restaurant's button. The button shows progress until the promise resolves. */
type StoreHandler = (store: StoreLocation) => unknown;

interface Props extends PropsWithChildren {
  /** The guest is changing the restaurant of an order, so they can order at once. */
  isStoreChange?: boolean;
  /** Selects an open restaurant for a guest who does not order yet. */
  onSelect: StoreHandler;
  onOrderNow: StoreHandler;
  /** Asks for a time within this range first. */
  onOrderAhead: (store: StoreLocation, times: ReturnType<typeof orderAheadBounds>) => unknown;
  /** Shows the result of a change to the favourite. */
  handleToast: (toast: ToastOptions) => void;
  /** This screen, to which a guest returns after signing in for a favourite. */
  returnTo: ReturnTarget;
  /** True when the maps or phone app opens from the details, false when the details close. */
  visibleMoreInfo?: (isAway: boolean) => void;
}

/** Wraps a list or map of restaurants. It provides the actions of their buttons and the sheets that they share. */
export const RestaurantActionsProvider = ({
  isStoreChange = false,
  handleToast,
  returnTo,
  children,
  ...props
}: Props) => {
  const { getState } = useStore<RootState>();
  const { navigation } = useNavigations();
  const now = useCurrentTime();
  const leadMinutes = useRemoteConfigNumber('orderAheadTime');
  const [, run, busyButton] = useBusyButton();
  const { shown: sheet, isOpen, show, close, modal } = useSheet<RestaurantSheetState>();
  const toast = useRef<ToastHandle>(null);
  const { isMember, toggle, ensureSaved } = useFavouriteStore((newToast) =>
    (toast.current?.toast ?? handleToast)(newToast),
  );
  const canOrder = isMember || isStoreChange;

  const handlers: Record<RestaurantActionName, StoreHandler> = {
    selectLocation: props.onSelect,
    orderNow: props.onOrderNow,
    orderAhead: (store) => props.onOrderAhead(store, orderAheadBounds(store, leadMinutes)),
  };
  /** The next step waits until the sheet is gone. */
  const runAction = (action: RestaurantActionName, store: StoreLocation) =>
    run(
      async () => {
        await close();
        // the checkout would refuse the order
        if (action !== 'orderAhead' && !takesOrderAt(store, '')) {
          void show({ kind: 'closed', store });
          return;
        }
        await handlers[action](store);
      },
      buttonKey(action, store),
    );

  const showDetails = async (store: StoreLocation) => {
    await show({ kind: 'details', store });
    props.visibleMoreInfo?.(false);
  };
  /** Resolves at once, or when the guest returns to this screen. */
  const untilInFront = () =>
    new Promise<void>((resolve) => {
      if (navigation.isFocused()) return resolve();
      const stop = navigation.addListener('focus', () => {
        stop();
        resolve();
      });
    });
  /** Saves the favourite if the guest returns signed in. Otherwise they find the screen as they left it. */
  const askToSignIn = async (store: StoreLocation) => {
    const wasInDetails = isOpen.current;
    await close();
    await show({ kind: 'signIn', store });
    await untilInFront();
    if (wasInDetails) void showDetails(store);
    if (getState().cartReducer.user.token) await ensureSaved(store);
  };

  const value: RestaurantActionsContextValue = {
    canOrder,
    now,
    isBusy: (action, store) => busyButton === buttonKey(action, store),
    press: (action, store) => {
      if (busyButton) return;
      analyticsClick(clickName(`listItem.${action}`), clickName('listItem.selectLocation'));
      runAction(action, store);
    },
    showDetails: (store) => void showDetails(store),
    pressFavourite: (store) => {
      toggle(store);
      if (!isMember) void askToSignIn(store);
    },
  };

  return (
    <RestaurantActionsContext value={value}>
      {children}
      {sheet && (
        <RestaurantSheets
          sheet={sheet}
          modal={modal}
          toast={toast}
          returnTo={returnTo}
          onLeave={() => props.visibleMoreInfo?.(true)}
          onOrderAhead={() => runAction('orderAhead', sheet.store)}
        />
      )}
    </RestaurantActionsContext>
  );
};

const buttonKey = (action: RestaurantActionName, { vxltId }: StoreLocation) => `${action} ${vxltId}`;
