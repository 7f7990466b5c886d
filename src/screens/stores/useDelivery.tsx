import { useNavigation } from '@react-navigation/native';
import { type RefObject, useState } from 'react';
import { SignUpModal } from '@/components/account/SignUpModal';
import { DeliveryAddressModal } from '@/components/address/DeliveryAddressModal';
import { QELInstead } from '@/components/orderSetup/QELInstead';
import type { OrderSetupHandle } from '@/components/orderSetup/QELOverlayTab';
import { QELModal } from '@/components/QELModal';
import { type Toast, toastInFront } from '@/components/QELToastMessage';
import { limits } from '@/config/limits';
import { serviceConstants } from '@/config/serviceConstants';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useIsMember } from '@/hooks/useIsMember';
import { useRemoteConfigNumber } from '@/hooks/useRemoteConfigNumber';
import { useSheet } from '@/hooks/useSheet';
import { useTranslation } from '@/i18n/translate';
import { type DeliveryOffer, findDeliveryTo, type Whereabouts } from '@/store/location/delivery';
import { outcomeOf } from '@/store/operation';
import { addNewAddressThunk } from '@/store/user/addresses';
import type { ReturnPlace } from '@/types/routes';
import type { StoreLocation } from '@/types/store';
import { readAddressLine } from '@/utils/address';
import { timeAt } from '@/utils/obstacle';
import { formatSelectedDate } from '@/utils/orderTime';
import type { WallTime } from '@/utils/storeClock';
import { useWayOn } from './useWayOn';

type Delivering = Extract<DeliveryOffer, { kind: 'delivers' | 'shut' }>;
type Shown =
  | { kind: 'address'; offer: Delivering; time: WallTime }
  | { kind: 'instead'; store?: StoreLocation }
  | { kind: 'signUp' };

interface Options {
  setup: RefObject<OrderSetupHandle | null>;
  tell: (toast: Toast) => void;
  /** The wanted time; empty for "as soon as possible". */
  wanted: WallTime;
  returnTo: ReturnPlace;
  /** The guest chooses pickup instead. */
  onPickup: (store: StoreLocation | undefined, isOnMap: boolean) => void;
}

/**
 * Handles a chosen address: asks whether it is correct and sets the delivery, or says that no restaurant delivers there
 * and offers an alternative.
 */
export const useDelivery = ({ setup, tell, wanted, returnTo, onPickup }: Options) => {
  const dispatch = useAppDispatch();
  const { t } = useTranslation();
  const goOn = useWayOn();
  const navigation = useNavigation();
  const leadMinutes = useRemoteConfigNumber('orderAheadTime');
  const { shown, isOpen, show, close, modal } = useSheet<Shown>();
  const isMember = useIsMember();
  const savedCount = useAppSelector(({ userReducer }) => userReducer.savedAddress.length);
  /** The phone's position is offered only once. */
  const [hasOffered, setOffered] = useState(false);

  const find = async (place: Whereabouts, isWanted: () => boolean) => {
    setOffered(true);
    const offer = await dispatch(findDeliveryTo(place, wanted));
    if (!isWanted() || isOpen.current) return;
    if (offer.kind === 'failed') tell({ type: 'error', message: offer.message, timeout: 6000 });
    else if (offer.kind === 'pickupOnly' || offer.kind === 'nothing')
      void show({ kind: 'instead', store: offer.kind === 'pickupOnly' ? offer.store : undefined });
    else void show({ kind: 'address', offer, time: timeAt(offer.store, wanted, leadMinutes) });
  };

  const deliver = async (
    { offer, time: at }: Extract<Shown, { kind: 'address' }>,
    building: string,
    isKept: boolean,
  ) => {
    const { store, address } = offer;
    const choice = { handoff: serviceConstants.cart.deliveryMode, store, address: { ...address, building }, time: at };
    const taken = await setup.current?.take(choice, close);
    await taken?.told;
    const refusal = taken?.refusal ?? '';
    // a sheet about what was lost may have replaced this one
    if (refusal && !isOpen.current) tell({ type: 'error', message: refusal, timeout: 6000 });
    if (refusal) return refusal;
    if (isKept) void keep(address.line, building);
    goOn();
    return '';
  };
  /** Saves the address in the background. */
  const keep = async (line: string, building: string) => {
    const address = { ...readAddressLine(line), address2: building, locationName: '', default: false };
    const kept = await outcomeOf(dispatch(addNewAddressThunk(address)));
    if (!kept.ok) toastInFront({ type: 'error', message: kept.message });
  };

  /** When the guest returns from signing in, the question opens again as it was. */
  const askForAccount = async ({ offer, time: at }: Extract<Shown, { kind: 'address' }>, building: string) => {
    await close();
    await show({ kind: 'signUp' });
    if (!navigation.isFocused())
      await new Promise<void>((resolve) => {
        const stop = navigation.addListener('focus', () => {
          stop();
          resolve();
        });
      });
    void show({ kind: 'address', offer: { ...offer, address: { ...offer.address, building } }, time: at });
  };
  const pickUp = async (store: StoreLocation | undefined, isOnMap: boolean) => {
    await close();
    onPickup(store, isOnMap);
  };
  const dismiss = () => void close();

  const content = (asked: Exclude<Shown, { kind: 'signUp' }>) => {
    if (asked.kind === 'instead')
      return (
        <QELInstead
          reason="outOfRange"
          store={asked.store}
          onTake={() => pickUp(asked.store, true)}
          onTryAnother={dismiss}
          onSeeMore={() => void pickUp(asked.store, false)}
          onClose={dismiss}
        />
      );
    const { address, store } = asked.offer;
    const { bannerDate, bannerTime } = formatSelectedDate(asked.time, store);
    return (
      <DeliveryAddressModal
        address={address}
        when={
          asked.time
            ? `${t('orderinfooverlay.scheduledfor')} ${bannerDate} ${t('orderinfooverlay.at')} ${bannerTime}`
            : wanted && t('orderinfooverlay.asapdelivery')
        }
        titles={[
          isMember ? 'delivery.deliverHereButtonTitle' : 'delivery.yesDeliverHereButtonTitle',
          'delivery.addNewAddressButtonTitle',
        ]}
        onUse={(building, isKept) => deliver(asked, building, isKept)}
        onAnother={dismiss}
        onClose={dismiss}
        keeping={
          !isMember
            ? (building) => void askForAccount(asked, building)
            : savedCount < limits.addressLimit && !address.saved
              ? 'box'
              : undefined
        }
      />
    );
  };
  return {
    find,
    hasOffered,
    sheet:
      shown?.kind === 'signUp' ? (
        <SignUpModal {...modal} returnTo={returnTo} />
      ) : (
        shown && <QELModal {...modal} Content={content(shown)} />
      ),
  };
};
