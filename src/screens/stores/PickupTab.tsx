/*
 * Runs the pickup search: a place chosen by text or on the map, or else the phone's position,
 * feeds useNearbyStores, and its result is shown as a list or on the map. usePlaceSearch owns the
 * text field, the suggestions and the place; useStoreSelection supplies the restaurant handlers
 * and the sheet. The handlers reach the restaurants through RestaurantActionsProvider, which
 * therefore has to enclose the content. Locating the phone takes time, so locate checks whether
 * its answer is still wanted before it touches the search.
 */
import { type ComponentRef, lazy, type RefObject, Suspense, useRef, useState } from 'react';
import { type TextInput, View } from 'react-native';
import type { OrderSetupHandle } from '@/components/orderSetup/QELOverlayTab';
import { QELLoading } from '@/components/QELLoading';
import type { ToastOptions } from '@/components/QELToastMessage';
import { QELLocationEnableButton } from '@/components/stores/QELLocationEnableButton';
import { QELSearchBar } from '@/components/stores/QELSearchBar';
import { QELSuggestionList } from '@/components/stores/QELSuggestionList';
import { useIsMember } from '@/hooks/useIsMember';
import { usePhonePosition } from '@/hooks/usePhonePosition';
import { useTranslation } from '@/i18n/translate';
import { searchheaderstyles } from '@/styles/storeSearch';
import { useTheme } from '@/theme/ThemeProvider';
import type { ReturnTarget } from '@/types/routes';
import type { StoreLocation } from '@/types/store';
import { tID } from '@/utils/testId';
import { PickUpComponent } from './PickUpComponent';
import { pickupView } from './pickupView';
import { RestaurantActionsProvider } from './RestaurantActionsProvider';
import { StoreTabs } from './StoreTabs';
import { useNearbyStores } from './useNearbyStores';
import { usePlaceSearch } from './usePlaceSearch';
import { useStoreSelection } from './useStoreSelection';

/** Loaded only when needed, because most guests use the list. */
const QELMap = lazy(() => import('./QELMap').then((module) => ({ default: module.QELMap })));

interface Props {
  isStoreChange?: boolean;
  isMapShown: boolean;
  onShowMap: () => void;
  /** Selected at first, because it was offered on another page. */
  initialStore?: StoreLocation;
  /** Empty for "as soon as possible". */
  wantedTime: string;
  orderSheet: RefObject<OrderSetupHandle | null>;
  showToast: (toast: ToastOptions) => void;
  returnTo: ReturnTarget;
}

/** The pickup tab: restaurants around the phone or a place, as a list or on a map. */
export const PickupTab = ({
  isStoreChange,
  isMapShown,
  onShowMap,
  initialStore,
  wantedTime,
  orderSheet,
  showToast,
  returnTo,
}: Props) => {
  const { theme } = useTheme();
  const styles = searchheaderstyles(theme);
  const { t } = useTranslation();
  const isMember = useIsMember();
  const { position, positionProblem, enableAppLocationPermission } = usePhonePosition();
  // Undefined means that locating was not tried yet or has succeeded.
  const [locateState, setLocateState] = useState<'running' | 'failed'>();
  // The offered restaurant's coordinates are the first place. QELMap gets initialStore only while
  // place is still this same object: the comparison below is by identity, so a copy of the
  // coordinates would break it.
  const search = usePlaceSearch(showToast, initialStore?.geoCoordinates);
  const { place, isLocating, suggestions, field, choose, clear } = search;
  const input = useRef<ComponentRef<typeof TextInput>>(null);
  // A searched place wins over the phone's position; clearing it brings back the restaurants
  // around the phone.
  const near = place ?? position;
  const nearby = useNearbyStores(near);
  const { handlers, sheet } = useStoreSelection(orderSheet, showToast, wantedTime);

  const locate = async () => {
    // the searched place stays until the phone's position is known
    if (position) clear();
    // Taken before the wait, so that isWanted can tell afterwards whether this request still
    // counts.
    const isWanted = search.startRequest();
    setLocateState('running');
    const outcome = await enableAppLocationPermission();
    // Set before the isWanted check, so the running state ends even if the guest has moved on to
    // another search.
    setLocateState(outcome.ok ? undefined : 'failed');
    if (!isWanted()) return;
    // The toast is for a guest who has a place or text on the page but no known position.
    // Otherwise the failure is handed to pickupView through locateState.
    if (outcome.ok) clear();
    else if ((place || field.inputText) && !position)
      showToast({ type: 'error', message: t('search.locationSharedFailed'), timeout: 6000 });
  };
  // Built once because content puts it either inside the tabs or straight on the page. While the
  // search itself is locating, isLocating overrides an earlier "failed".
  const pickup = (
    <PickUpComponent
      view={pickupView({
        near,
        positionProblem,
        locateState: isLocating ? 'running' : locateState,
        isTyping: field.inputText !== '',
        search: nearby,
      })}
      nearby={nearby}
      onLocate={() => void locate()}
      onEnterAddress={() => input.current?.focus()}
      onShowMap={onShowMap}
    />
  );
  // The order decides what covers what: suggestions replace both the map and the list, and the map
  // replaces the tabs.
  const content = () => {
    if (suggestions.length > 0)
      return <QELSuggestionList searchResults={suggestions} handleSuggestionClick={(chosen) => void choose(chosen)} />;
    if (isMapShown)
      return (
        <Suspense fallback={<QELLoading />}>
          <QELMap
            nearbyStores={nearby.stores}
            // it counts only until the guest searches elsewhere
            initialStore={place === initialStore?.geoCoordinates ? initialStore : undefined}
            onSearch={(middle) => {
              // Clearing has to come first: the other way round it would drop the place that was
              // just set.
              clear();
              search.setPlace(middle);
            }}
          />
        </Suspense>
      );
    // Members get the tabs even without a place. A guest gets them only once there is one; until
    // then the pickup view stands alone.
    return isMember || near ? (
      <StoreTabs isMember={isMember} returnTo={returnTo}>
        {pickup}
      </StoreTabs>
    ) : (
      pickup
    );
  };
  // The button for the phone's position appears only beside a list for a searched place, and not
  // while suggestions are open or the map is shown.
  return (
    <>
      <View style={styles.search}>
        <QELSearchBar ref={input} {...field} />
        {place && !suggestions.length && !isMapShown && (
          <QELLocationEnableButton
            onPress={locate}
            busy={locateState === 'running'}
            testID={tID('qelstoresearchheader/find-my-location')}
          />
        )}
      </View>
      <RestaurantActionsProvider
        {...handlers}
        isStoreChange={isStoreChange}
        handleToast={showToast}
        returnTo={returnTo}
        visibleMoreInfo={nearby.setAway}
      >
        <View style={styles.content}>{content()}</View>
      </RestaurantActionsProvider>
      {sheet}
    </>
  );
};
