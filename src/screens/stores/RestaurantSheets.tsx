/*
 * Turns the provider's sheet state into one of three modals about the same restaurant. The sign-in
 * request is a modal of its own, while the details and the closed notice are contents of a shared
 * modal with a toast area. Opening and closing stay with the caller, whose modal props are passed
 * through.
 */
import type { Ref } from 'react';
import type { ToastHandle } from '@/components/QELToastMessage';
import { QELToastModal } from '@/components/QELToastModal';
import { ClosedLocationModal } from '@/components/stores/ClosedLocationModal';
import type { useSheet } from '@/hooks/useSheet';
import { useTranslation } from '@/i18n/translate';
import type { ReturnTarget } from '@/types/routes';
import type { StoreLocation } from '@/types/store';
import { checkStoreClosed } from '@/utils/hours';
import { QELSignInSignUpRequiredModal } from './QELSignInSignUpRequiredModal';
import { QELStoreDetailsModal } from './QELStoreDetailsModal';

/** A sheet about a restaurant: its details, that it takes no orders, or that only members can save it. */
export interface RestaurantSheetState {
  kind: 'details' | 'closed' | 'signIn';
  store: StoreLocation;
}

interface Props {
  sheet: RestaurantSheetState;
  modal: ReturnType<typeof useSheet>['modal'];
  /**
   * Filled by the modal for details and closed, but not by the sign-in request. While it is empty,
   * the provider shows messages on the screen instead.
   */
  toast: Ref<ToastHandle>;
  returnTo: ReturnTarget;
  /** The maps or phone app opens. */
  onLeave: () => void;
  onOrderAhead: () => void;
}

/**
 * The closed notice has two wordings. A restaurant that is open but takes no order now, such as
 * shortly before closing, gets the title and text about the order time.
 */
export const RestaurantSheets = ({ sheet: { kind, store }, modal, toast, returnTo, onLeave, onOrderAhead }: Props) => {
  const { t } = useTranslation();
  if (kind === 'signIn') return <QELSignInSignUpRequiredModal {...modal} returnTo={returnTo} />;
  return (
    <QELToastModal
      {...modal}
      toast={toast}
      Content={
        kind === 'details' ? (
          <QELStoreDetailsModal store={store} onClose={modal.onClose} onLeave={onLeave} />
        ) : (
          <ClosedLocationModal
            {...(checkStoreClosed(store)
              ? { subText: '' }
              : { titleText: t('modal.orderTimeUnavailableTitle'), subText: t('modal.orderTimeUnavailableBody') })}
            onOrderForLaterClick={onOrderAhead}
            onFindLocationClick={modal.onClose}
            onCloseSignUpRequiredModal={modal.onClose}
          />
        )
      }
    />
  );
};
