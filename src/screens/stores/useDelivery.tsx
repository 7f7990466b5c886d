/*
 * Takes a place from a search to a delivery order through a series of sheets. The find function
 * looks for a restaurant and opens either the question about the address or the offer of an
 * alternative. Confirming the address changes the order and leaves the search, while a guest who
 * wants to save it is sent through sign-up and then asked again. One useSheet holds whichever
 * sheet is shown, so a sheet is closed before the next step follows. A counter of searches lets a
 * slow confirmation notice that the guest has moved on to another address.
 */
import { useNavigation } from '@react-navigation/native';
import { type RefObject, useRef, useState } from 'react';
import { SignUpModal } from '@/components/account/SignUpModal';
import { DeliveryAddressModal } from '@/components/address/DeliveryAddressModal';
import { AlternativeStoreSheet } from '@/components/orderSetup/AlternativeStoreSheet';
import type { OrderSetupHandle } from '@/components/orderSetup/QELOverlayTab';
import { QELModal } from '@/components/QELModal';
import { showToastOnCurrentScreen, type ToastOptions } from '@/components/QELToastMessage';
import { limits } from '@/config/limits';
import { serviceConstants } from '@/config/serviceConstants';
import { useAppSelector } from '@/hooks/store';
import { useIsMember } from '@/hooks/useIsMember';
import { useRemoteConfigNumber } from '@/hooks/useRemoteConfigNumber';
import { useSheet } from '@/hooks/useSheet';
import { useStores } from '@/hooks/useStores';
import { useUser } from '@/hooks/useUser';
import { useTranslation } from '@/i18n/translate';
import type { PlaceToDeliverTo, StoreForAddressResult } from '@/store/location/delivery';
import type { ReturnTarget } from '@/types/routes';
import type { StoreLocation } from '@/types/store';
import { parseAddressLine } from '@/utils/address';
import { formatSelectedDate } from '@/utils/orderTime';
import { timeAt } from '@/utils/storeAvailability';
import type { LocalTime } from '@/utils/storeClock';
import { useLeaveSearch } from './useLeaveSearch';

/**
 * The results that lead to the question about the address. Both kinds carry a restaurant and the
 * address, so they share one sheet.
 */
type OfferWithStore = Extract<StoreForAddressResult, { kind: 'delivers' | 'shut' }>;
/**
 * The time is kept with the offer, so that the question can open again after sign-up without a new
 * search.
 */
type OpenSheet =
  | { kind: 'address'; offer: OfferWithStore; time: LocalTime }
  | { kind: 'instead'; store?: StoreLocation }
  | { kind: 'signUp' };

interface Options {
  orderSheet: RefObject<OrderSetupHandle | null>;
  showToast: (toast: ToastOptions) => void;
  /** Empty for "as soon as possible". */
  wantedTime: LocalTime;
  /**
   * Passed on to the sign-up sheet only; this hook does not navigate there itself.
   */
  returnTo: ReturnTarget;
  /** The guest chooses pickup instead. */
  onPickup: (store: StoreLocation | undefined, isOnMap: boolean) => void;
}

/**
 * Handles a chosen address: asks whether it is correct and sets the delivery, or says that no restaurant delivers there
 * and offers an alternative.
 */
export const useDelivery = ({ orderSheet, showToast, wantedTime, returnTo, onPickup }: Options) => {
  const { addNewAddressThunk: addAddress } = useUser();
  const { findStoreForAddress } = useStores();
  const { t } = useTranslation();
  const leaveSearch = useLeaveSearch();
  const navigation = useNavigation();
  const leadMinutes = useRemoteConfigNumber('orderAheadTime');
  const { shown, isOpen, show, close, modal } = useSheet<OpenSheet>();
  const isMember = useIsMember();
  const savedCount = useAppSelector(({ userReducer }) => userReducer.savedAddress.length);
  /** The phone's position is offered only once. */
  const [hasOfferedPosition, setOfferedPosition] = useState(false);

  // A ref, because deliver compares it after waiting. A state value would stay as it was in the
  // render in which deliver was created.
  const searchCount = useRef(0);

  // The caller decides through isLatest whether this search still counts, as a later one may
  // finish sooner.
  const find = async (place: PlaceToDeliverTo, isLatest: () => boolean) => {
    searchCount.current += 1;
    // Set by every search, so the offer also ends once an address has been typed.
    setOfferedPosition(true);
    const offer = await findStoreForAddress(place, wantedTime);
    // Drops an outdated answer, and does not replace a sheet that was opened during the search.
    if (!isLatest() || isOpen.current) return;
    if (offer.kind === 'failed') showToast({ type: 'error', message: offer.message, timeout: 6000 });
    else if (offer.kind === 'pickupOnly' || offer.kind === 'nothing')
      void show({ kind: 'instead', store: offer.kind === 'pickupOnly' ? offer.store : undefined });
    else void show({ kind: 'address', offer, time: timeAt(offer.store, wantedTime, leadMinutes) });
  };

  // Returns the reason for a refusal, or an empty string if the delivery was set. The address
  // sheet receives this as the result of onConfirm.
  const deliver = async (
    { offer, time }: Extract<OpenSheet, { kind: 'address' }>,
    building: string,
    mustSave: boolean,
  ) => {
    const { store, address } = offer;
    // The building typed in the sheet replaces the one in the found address.
    const choice = { handoff: serviceConstants.cart.deliveryMode, store, address: { ...address, building }, time };
    const search = searchCount.current;
    /** The guest has closed the question and chosen another address, which they are asked about now. */
    const hasSearchedAgain = () => search !== searchCount.current;
    // The callback closes the question before the order changes further. After a new search the
    // sheet on screen belongs to that search, so it reports true and leaves the sheet open.
    const result = await orderSheet.current?.confirmChange(choice, async () => hasSearchedAgain() || close());
    // Leaving or showing a toast has to wait until the guest has closed the messages about the
    // change.
    await result?.messagesClosed;
    const refusal = result?.refusal ?? '';
    // a sheet about what was lost may have replaced this one
    if (refusal && !isOpen.current) showToast({ type: 'error', message: refusal, timeout: 6000 });
    if (refusal) return refusal;
    // Not awaited: the order is already set, so a slow or failed save must not keep the guest
    // here.
    if (mustSave) void saveAddress(address.line, building);
    // After a new search the guest still has a question to answer on this screen.
    if (!hasSearchedAgain()) leaveSearch();
    return '';
  };
  /** Saves the address in the background. */
  const saveAddress = async (line: string, building: string) => {
    const address = { ...parseAddressLine(line), address2: building, locationName: '', default: false };
    const outcome = await addAddress(address);
    // The search may have been left by now, so the error goes to the screen that is shown then.
    if (!outcome.ok) showToastOnCurrentScreen({ type: 'error', message: outcome.message });
  };

  /** When the guest returns from signing in, the question opens again as it was. */
  const askToSignIn = async ({ offer, time }: Extract<OpenSheet, { kind: 'address' }>, building: string) => {
    await close();
    await show({ kind: 'signUp' });
    // If the guest never left, no focus event would come and the question would not return.
    if (!navigation.isFocused())
      await new Promise<void>((resolve) => {
        const stop = navigation.addListener('focus', () => {
          // The listener removes itself, or it would stay on for later returns to this screen.
          stop();
          resolve();
        });
      });
    // Puts the typed building into the address, so that the guest does not have to enter it again.
    void show({ kind: 'address', offer: { ...offer, address: { ...offer.address, building } }, time });
  };
  const pickUp = async (store: StoreLocation | undefined, isOnMap: boolean) => {
    await close();
    onPickup(store, isOnMap);
  };
  const dismiss = () => void close();

  // Sign-up is excluded because it is a modal of its own and is not placed inside QELModal.
  const content = (openSheet: Exclude<OpenSheet, { kind: 'signUp' }>) => {
    if (openSheet.kind === 'instead')
      return (
        <AlternativeStoreSheet
          reason="outOfRange"
          store={openSheet.store}
          onAccept={() => pickUp(openSheet.store, true)}
          onTryAnother={dismiss}
          onSeeMore={() => void pickUp(openSheet.store, false)}
          onClose={dismiss}
        />
      );
    const { address, store } = openSheet.offer;
    // The sheet shows the date only if there is a time. If a time was wanted but the offer has
    // none, it says "as soon as possible"; if none was wanted either, the text is empty.
    const { bannerDate, bannerTime } = formatSelectedDate(openSheet.time, store);
    // The save option depends on the user: guests get a function that leads to sign-up, and
    // members get a box while they have fewer addresses than the limit and this one is not saved.
    return (
      <DeliveryAddressModal
        address={address}
        when={
          openSheet.time
            ? `${t('orderinfooverlay.scheduledfor')} ${bannerDate} ${t('orderinfooverlay.at')} ${bannerTime}`
            : wantedTime && t('orderinfooverlay.asapdelivery')
        }
        titles={[
          isMember ? 'delivery.deliverHereButtonTitle' : 'delivery.yesDeliverHereButtonTitle',
          'delivery.addNewAddressButtonTitle',
        ]}
        onConfirm={(building, mustSave) => deliver(openSheet, building, mustSave)}
        onSearchAgain={dismiss}
        onClose={dismiss}
        saveOption={
          !isMember
            ? (building) => void askToSignIn(openSheet, building)
            : savedCount < limits.addressLimit && !address.saved
              ? 'box'
              : undefined
        }
      />
    );
  };
  return {
    find,
    hasOfferedPosition,
    sheet:
      shown?.kind === 'signUp' ? (
        <SignUpModal {...modal} returnTo={returnTo} />
      ) : (
        shown && <QELModal {...modal} Content={content(shown)} />
      ),
  };
};
