import { type ComponentType, type PropsWithChildren, useRef, useState } from 'react';
import { serviceConst } from '@/config/serviceConst';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useMinute } from '@/hooks/useMinute';
import { useRemoteConfigNumber } from '@/hooks/useRemoteConfigNumber';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick, analyticsOrderInfo } from '@/services/analytics';
import { setShowStoreDetailsModal, setStoreDetailsID } from '@/store/user/slice';
import type { StoreLocation } from '@/types/store';
import { orderAheadBounds } from '@/utils/timeSlots';
import type { Toast, ToastHandle } from '../QELToastMessage';
import { QELToastModal } from '../QELToastModal';
import { type Sheet, type SignInRequiredProps, StoreSheet } from './StoreSheet';
import { type StoreChoices, StoreChoicesContext } from './storeChoices';
import { type StoreAction, storeView } from './storeView';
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
  /** The sheet that asks a guest to sign in for a favourite. Without it guests see no hearts. */
  SignInRequired?: ComponentType<SignInRequiredProps>;
  /** True when maps or dialler open from the details, false when the details close. */
  visibleMoreInfo?: (isAway: boolean) => void;
}

/** Around the restaurants of a screen, however they are shown: what their buttons do, and the sheets that they share. */
export const StoreChooser = ({ isStoreChange = false, handleToast, SignInRequired, children, ...props }: Props) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const now = useMinute();
  const leadMinutes = useRemoteConfigNumber('orderAheadTime');
  const isPickup = useAppSelector(
    ({ cartReducer }) => cartReducer.store.handoff?.modifiedHandoff === serviceConst.defaultTabMenuID,
  );
  const [busy, setBusy] = useState<StoreChoices['busy']>();
  const [sheet, setSheet] = useState<Sheet>();
  const [isOpen, setOpen] = useState(false);
  const afterwards = useRef<() => void>(undefined);
  const toast = useRef<ToastHandle>(null);
  const { isMember, toggle } = useFavouriteStore((told) => (toast.current?.toast ?? handleToast)(told));
  const mayOrder = isMember || isStoreChange;
  const isInDetails = isOpen && sheet?.kind === 'details';

  const open = (next: Sheet) => {
    setSheet(next);
    setOpen(true);
  };
  /** What comes next waits until the sheet is gone. */
  const close = (next?: () => void) => {
    if (!isOpen) return next?.();
    if (isInDetails) props.visibleMoreInfo?.(false);
    afterwards.current = next;
    setOpen(false);
  };

  const does: Record<StoreAction, Choose> = {
    selectLocation: props.onSelect,
    orderNow: props.onOrderNow,
    orderAhead: (store) => props.onOrderAhead(store, orderAheadBounds(store, leadMinutes)),
  };
  const work = async (action: StoreAction, store: StoreLocation) => {
    const { vxltId } = store;
    analyticsOrderInfo(isPickup ? serviceConst.pickUp : serviceConst.dispatchMode, vxltId);
    setBusy({ action, vxltId });
    const choose = async () => does[action](store);
    await choose().finally(() => setBusy(undefined));
  };

  const choices: StoreChoices = {
    mayOrder,
    now,
    busy,
    press: (action, store) => {
      if (busy) return;
      analyticsClick(t(`listItem.${action}`), t('listItem.selectLocation'));
      const isClosed = action === 'selectLocation' && storeView(store, mayOrder).isClosed;
      close(() => (isClosed ? open({ kind: 'closed', store }) : void work(action, store)));
    },
    showDetails: (store) => {
      dispatch(setStoreDetailsID(''));
      dispatch(setShowStoreDetailsModal(false));
      open({ kind: 'details', store });
    },
    pressFavourite:
      isMember || SignInRequired
        ? (store) => {
            toggle(store);
            if (!isMember) close(() => open({ kind: 'signIn', store, isFromDetails: isInDetails }));
          }
        : undefined,
  };

  return (
    <StoreChoicesContext value={choices}>
      {children}
      {sheet && (
        <QELToastModal
          isVisible={isOpen}
          onClose={() => close()}
          onModalHide={() => {
            afterwards.current?.();
            afterwards.current = undefined;
          }}
          toast={toast}
          Content={
            <StoreSheet
              sheet={sheet}
              close={() => close()}
              onLeave={() => props.visibleMoreInfo?.(true)}
              onOrderAhead={() => close(() => void work('orderAhead', sheet.store))}
              onSignIn={() => {
                if (sheet.isFromDetails) dispatch(setStoreDetailsID(sheet.store.locationId));
                close();
              }}
              SignInRequired={SignInRequired}
            />
          }
        />
      )}
    </StoreChoicesContext>
  );
};
