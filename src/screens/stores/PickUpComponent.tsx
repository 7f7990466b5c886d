import type { ReactNode } from 'react';
import { StatePanel } from '@/components/StatePanel';
import { QELSearchList } from '@/components/stores/QELSearchList';
import { useTranslation } from '@/i18n/translate';
import { tID } from '@/utils/testId';
import type { pickupView } from './pickupView';
import { QELPickupLocationShimmer } from './QELPickupLocationShimmer';
import { SearchFailed } from './SearchFailed';
import type { useNearbyStores } from './useNearbyStores';

interface Props {
  view: ReturnType<typeof pickupView>;
  nearby: ReturnType<typeof useNearbyStores>;
  /** Asks where the phone is. */
  onLocate: () => void;
  /** Goes to the search field. */
  onEnterAddress: () => void;
}

/** The restaurants around a place, or why there are none and what to do about it. */
export const PickUpComponent = ({ view, nearby, onLocate, onEnterAddress }: Props) => {
  const { t } = useTranslation();
  const enterAddress = {
    title: t('modal.enterAddressManually'),
    onPress: onEnterAddress,
    testID: tID('qelmodal/enter-address'),
  };
  const views: Record<Props['view'], () => ReactNode> = {
    waiting: () => <QELPickupLocationShimmer />,
    stores: () => (
      <QELSearchList
        searchlistItems={nearby.stores}
        dataLoading={nearby.isLoading}
        triggerNextSetData={nearby.loadMore}
        accessibilityLabel={t('accessiblityLabel.nearByList')}
        testID={tID('qellist/container')}
      />
    ),
    askPosition: () => (
      <StatePanel
        iconName="location-not-available"
        title={t('location.setLocationMessage')}
        message={t('location.setLocationSubtext')}
        button={{
          title: t('location.switchToMaplist'),
          onPress: onLocate,
          testID: tID('qellocationservicenotenable/enable-location-service'),
        }}
      />
    ),
    notFound: () => (
      <StatePanel
        iconName="location-not-available"
        title={t('search.locationSharedFailed')}
        button={enterAddress}
        second={{
          title: t('modal.trySharingAgain'),
          onPress: onLocate,
          testID: tID('qelmodal/try-sharing'),
        }}
      />
    ),
    noStores: () => (
      <StatePanel
        iconName="pepper"
        title={t('list.noLocationsFoundMessage')}
        message={t('list.tryNewAddress')}
        button={enterAddress}
      />
    ),
    failed: () => <SearchFailed onTryAgain={nearby.look} />,
  };
  return views[view]();
};
