/*
 * Renders the one view that pickupView has chosen for the nearby search: a list, a placeholder, or
 * a panel that says what to do next. It decides nothing about the search itself and keeps no
 * state. Actions go back through the callbacks or to the nearby object, which also supplies the
 * restaurants.
 */
import type { ReactNode } from 'react';
import { MessagePanel } from '@/components/MessagePanel';
import { SharePositionPanel } from '@/components/stores/SharePositionPanel';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { tID } from '@/utils/testId';
import type { pickupView } from './pickupView';
import { QELPickupLocationShimmer } from './QELPickupLocationShimmer';
import { QELSearchList } from './QELSearchList';
import { SearchFailed } from './SearchFailed';
import type { useNearbyStores } from './useNearbyStores';

interface Props {
  view: ReturnType<typeof pickupView>;
  nearby: ReturnType<typeof useNearbyStores>;
  /** Finds the phone's position. */
  onLocate: () => void;
  /** Focuses the search field. */
  onEnterAddress: () => void;
  /** Shows all restaurants on the map. */
  onShowMap: () => void;
}

/** The restaurants around a place, or why there are none and what to do. */
export const PickUpComponent = ({ view, nearby, onLocate, onEnterAddress, onShowMap }: Props) => {
  const { t } = useTranslation();
  // Used by the panel for an empty result: it switches to the map first and then reports the
  // click.
  const showMap = () => {
    onShowMap();
    analyticsClick(clickName('list.switchToMap'), eventsConstants.screenName.selectLocation);
  };
  // The Record type makes the compiler demand an entry for each view, so a new view name fails to
  // compile until it is drawn here. The entries are functions so that only the chosen one builds
  // its elements.
  const views: Record<Props['view'], () => ReactNode> = {
    waiting: () => <QELPickupLocationShimmer />,
    // The list gets loadMore to ask for further restaurants, and isLoading to show that some are
    // on their way.
    stores: () => (
      <QELSearchList
        searchlistItems={nearby.stores}
        dataLoading={nearby.isLoading}
        triggerNextSetData={nearby.loadMore}
        accessibilityLabel={t('accessiblityLabel.nearByList')}
        testID={tID('qellist/container')}
      />
    ),
    askPosition: () => <SharePositionPanel hasFailed={false} onLocate={onLocate} onEnterAddress={onEnterAddress} />,
    // The same panel as for askPosition, with the same two ways on; only hasFailed differs, as
    // locating has been tried.
    notFound: () => <SharePositionPanel hasFailed onLocate={onLocate} onEnterAddress={onEnterAddress} />,
    noStores: () => (
      <MessagePanel
        iconName="pepper"
        title={t('list.noLocationsFoundMessage')}
        message={t('list.noLocationsFoundSubMessage')}
        button={{ title: t('list.switchToMap'), onPress: showMap, testID: tID('qellist/switch-to-map-view') }}
        secondButton={{
          title: t('modal.enterAddressManually'),
          onPress: onEnterAddress,
          testID: tID('qelmodal/enter-address'),
        }}
      />
    ),
    // Reloads the search for the same place and does not locate the phone again.
    failed: () => <SearchFailed onTryAgain={nearby.reload} />,
  };
  return views[view]();
};
