import { type PropsWithChildren, useRef } from 'react';
import { useStore } from 'react-redux';
import { useBusy } from '@/hooks/useBusy';
import { useMinute } from '@/hooks/useMinute';
import { useNavigations } from '@/hooks/useNavigations';
import { useRemoteConfigNumber } from '@/hooks/useRemoteConfigNumber';
import { useSheet } from '@/hooks/useSheet';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import type { RootState } from '@/store/state';
import type { Place } from '@/types/routes';
import type { StoreLocation } from '@/types/store';
import { takesOrderAt } from '@/utils/obstacle';
import { orderAheadBounds } from '@/utils/timeSlots';
import type { Toast, ToastHandle } from '../QELToastMessage';
import { type Sheet, StoreSheet } from './StoreSheet';
import { type StoreChoices, StoreChoicesContext } from './storeChoices';
import type { StoreAction } from './storeView';
import { useFavouriteStore } from './useFavouriteStore';

/** Does with a restaurant what was asked. Until its promise ends, the press is at work. */
type Choose = (store: StoreLocation) => unknown;

interface Props extends PropsWithChildren {
  /** The restaurant of an order is being changed: a guest, too, then orders at once. */
  isStoreChange?: boolean;
  /** Selects an open restaurant, for a guest who does not order yet. */
  onSelect: Choose;
  onOrderNow: Choose;
  /** Asks for the time first, which lies between these two. */
  onOrderAhead: (store: StoreLocation, times: ReturnType<typeof orderAheadBounds>) => unknown;
  /** Shows how a change of the favourite went. */
  handleToast: (toast: Toast) => void;
  /** This screen, to which a guest comes back who gets an account for a favourite. */
  returnTo: Place;
  /** True when maps or dialler open from the details, false when the details close. */
  visibleMoreInfo?: (isAway: boolean) => void;
}

/** Around the restaurants of a screen, however they are shown: what their buttons do, and the sheets that they share. */
export const StoreChooser = ({ isStoreChange = false, handleToast, returnTo, children, ...props }: Props) => {
  const { t } = useTranslation();
  const { getState } = useStore<RootState>();
  const { navigation } = useNavigations();
  const now = useMinute();
  const leadMinutes = useRemoteConfigNumber('orderAheadTime');
  const [, run, atWork] = useBusy();
  const { shown: sheet, isOpen, show, close, modal } = useSheet<Sheet>();
  const toast = useRef<ToastHandle>(null);
  const { isMember, toggle, keep } = useFavouriteStore((told) => (toast.current?.toast ?? handleToast)(told));
  const mayOrder = isMember || isStoreChange;

  const does: Record<StoreAction, Choose> = {
    selectLocation: props.onSelect,
    orderNow: props.onOrderNow,
    orderAhead: (store) => props.onOrderAhead(store, orderAheadBounds(store, leadMinutes)),
  };
  /** What comes next waits until the sheet is gone. */
  const work = (action: StoreAction, store: StoreLocation) =>
    run(
      async () => {
        await close();
        // it would refuse the order at the checkout
        if (action !== 'orderAhead' && !takesOrderAt(store, '')) {
          void show({ kind: 'closed', store });
          return;
        }
        await does[action](store);
      },
      pressOf(action, store),
    );

  const showDetails = async (store: StoreLocation) => {
    await show({ kind: 'details', store });
    props.visibleMoreInfo?.(false);
  };
  /** At once, or when the guest comes back to this screen. */
  const inFront = () =>
    new Promise<void>((done) => {
      if (navigation.isFocused()) return done();
      const stop = navigation.addListener('focus', () => {
        stop();
        done();
      });
    });
  /** The favourite is saved if the guest comes back with an account, and forgotten if not. They then see what they saw. */
  const askForAccount = async (store: StoreLocation) => {
    const wasInDetails = isOpen.current;
    await close();
    await show({ kind: 'signIn', store });
    await inFront();
    if (wasInDetails) void showDetails(store);
    if (getState().cartReducer.user.token) await keep(store);
  };

  const choices: StoreChoices = {
    mayOrder,
    now,
    isAtWork: (action, store) => atWork === pressOf(action, store),
    press: (action, store) => {
      if (atWork) return;
      analyticsClick(t(`listItem.${action}`), t('listItem.selectLocation'));
      work(action, store);
    },
    showDetails: (store) => void showDetails(store),
    pressFavourite: (store) => {
      toggle(store);
      if (!isMember) void askForAccount(store);
    },
  };

  return (
    <StoreChoicesContext value={choices}>
      {children}
      {sheet && (
        <StoreSheet
          sheet={sheet}
          modal={modal}
          toast={toast}
          returnTo={returnTo}
          onLeave={() => props.visibleMoreInfo?.(true)}
          onOrderAhead={() => work('orderAhead', sheet.store)}
        />
      )}
    </StoreChoicesContext>
  );
};

const pressOf = (action: StoreAction, { vxltId }: StoreLocation) => `${action} ${vxltId}`;
