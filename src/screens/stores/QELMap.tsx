/*
 * Draws restaurants as single or grouped pins on a map, with a search button and a card for the
 * selected one. The outer component only measures itself and mounts the inner one once the size is
 * known, because regions and groups are computed from width and height. Two regions are kept:
 * region is what the map is told to show, while groupedRegion is what the pins are grouped for and
 * also follows moves made by hand. A new nearest restaurant from the parent can change both and
 * the selection; a pressed pin zooms into its group or selects a restaurant.
 */
import { startTransition, useEffect, useState } from 'react';
import { Keyboard, View } from 'react-native';
import { QELButton } from '@/components/QELButton';
import { useAppSelector } from '@/hooks/store';
import { useTranslation } from '@/i18n/translate';
import { MapView } from '@/platform/MapView';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { searchStores } from '@/store/location/searchStores';
import { mapStyles } from '@/styles/map';
import { useTheme } from '@/theme/ThemeProvider';
import type { MapRegion, Position } from '@/types/device';
import type { StoreLocation } from '@/types/store';
import { tID } from '@/utils/testId';
import { MapPin } from './MapPin';
import { clusterStores, type MapFrame, regionAround, regionOfGroup, visibleCentre } from './mapGroups';
import { QELSearchItem } from './QELSearchItem';

interface Props {
  /** The restaurants around the searched place, the nearest first. */
  nearbyStores: readonly StoreLocation[];
  /**
   * Selected at first in place of the nearest one, and kept when the first nearby results differ
   * from it.
   */
  initialStore?: StoreLocation;
  /** Searches around the middle of the map. */
  onSearch: (middle: Position) => void;
}

/** A map of all restaurants. One is selected and can be ordered from. */
export const QELMap = (props: Props) => {
  const { theme } = useTheme();
  const styles = mapStyles(theme);
  const { t } = useTranslation();
  const [size, setSize] = useState<Pick<MapFrame, 'width' | 'height'>>();
  return (
    <View
      role="region"
      aria-label={t('accessiblityLabel.storeSearchMap')}
      onLayout={({ nativeEvent: { layout } }) => startTransition(() => setSize(layout))}
      style={styles.container}
      testID={tID('qelmap/Container')}
    >
      {size && <Stores {...props} {...size} />}
    </View>
  );
};

const Stores = ({
  nearbyStores,
  initialStore,
  onSearch,
  width,
  height,
}: Props & Pick<MapFrame, 'width' | 'height'>) => {
  const { theme } = useTheme();
  const styles = mapStyles(theme);
  const { t } = useTranslation();
  const saved = useAppSelector(({ locationReducer }) => locationReducer.savedLocation);
  const [allStores, setAllStores] = useState<readonly StoreLocation[]>([]);
  useEffect(() => {
    // The full list is loaded once per mount. Until it arrives, or if the answer is not ok, the
    // state stays empty and the nearby restaurants are grouped instead.
    void searchStores('all').then((answer) => answer.ok && startTransition(() => setAllStores(answer.value)));
  }, []);

  const [nearest] = nearbyStores;
  const [selected, setSelected] = useState(initialStore ?? nearest);
  const frame = { width, height, ...(selected ? COVERED_HEIGHTS : { top: 0, bottom: 0 }) };
  // without restaurants nearby, the whole country is shown
  const [region, setRegion] = useState(selected ? regionAround(selected.geoCoordinates, frame) : COUNTRY_REGION);
  // Moves made by hand reach only this state, through onRegionChange, so the search button takes
  // the middle from here and not from region.
  const [groupedRegion, setGroupedRegion] = useState(region);
  // move the map at once and regroup the markers afterwards
  const regroup = (next: MapRegion) => startTransition(() => setGroupedRegion(next));

  // after a new search, show its results
  const [lastNearest, setLastNearest] = useState(initialStore ?? nearest);
  // State is set during render, so React renders again before anything is shown. Storing nearest
  // in lastNearest ends the repetition, as the ids then match.
  if (nearest && nearest.vxltId !== lastNearest?.vxltId) {
    setLastNearest(nearest);
    // With an initialStore, the first different nearest one is only recorded: lastNearest is still
    // initialStore, so selection and region stay. The next different one finds lastNearest changed
    // and moves the map.
    if (!initialStore || lastNearest !== initialStore) {
      const next = regionAround(nearest.geoCoordinates, frame);
      setSelected(nearest);
      setRegion(next);
      setGroupedRegion(next);
    }
  }

  const groups = clusterStores(groupedRegion, frame, allStores.length ? allStores : nearbyStores, selected);
  const press = (id: string) => {
    Keyboard.dismiss();
    const stores = groups.find((one) => one.id === id)?.stores;
    if (!stores) return;
    // A group of several is zoomed into if regionOfGroup gives a region; otherwise its next
    // restaurant is selected. With three restaurants and the last one selected, (2 + 1) % 3 gives
    // 0, the first. If none of them is selected, findIndex gives -1 and the result is 0 too.
    const next = stores.length > 1 && regionOfGroup(stores, groupedRegion, frame);
    if (next) {
      setRegion(next);
      regroup(next);
      // restaurants in the same building take turns
    } else setSelected(stores[(stores.findIndex(({ vxltId }) => vxltId === selected?.vxltId) + 1) % stores.length]);
  };
  return (
    <>
      <MapView
        region={region}
        markers={groups.map(({ id, stores, ...position }) => ({
          ...position,
          id,
          title: [
            (stores.length === 1 || id === selected?.vxltId) && stores[0].locationName,
            stores.length > 1 && `${stores.length} ${t('locationList.results')}`,
          ]
            .filter(Boolean)
            .join(', '),
        }))}
        selectedId={selected?.vxltId}
        onMarkerPress={press}
        onRegionChange={regroup}
        renderMarker={({ id }) => (
          <MapPin
            count={groups.find((one) => one.id === id)?.stores.length ?? 1}
            isSelected={id === selected?.vxltId}
            isSaved={saved.some(({ vxltId }) => vxltId === id)}
          />
        )}
        style={styles.map}
      />
      <View style={styles.search}>
        <QELButton
          kind="second"
          title={t('mapView.SearchThisArea')}
          accessibilityLabel={t('accessiblityLabel.mapSearchArea')}
          onPress={() => {
            analyticsClick(clickName('mapView.SearchThisArea'), eventsConstants.screenName.map);
            const { latitude, longitude } = visibleCentre(groupedRegion, frame);
            onSearch({ latitude: round(latitude), longitude: round(longitude) });
            // the nearest restaurant is shown even if it was the nearest before
            setLastNearest(undefined);
          }}
          containerStyle={styles.searchButton}
          testID={tID('qelmap/search-this-area')}
        />
      </View>
      {selected && (
        <View style={styles.card}>
          <QELSearchItem listItem={selected} containerStyle={styles.cardContent} />
        </View>
      )}
    </>
  );
};

/** The parts of the map that are covered: the search button with a pin below it, and the selected restaurant. */
const COVERED_HEIGHTS = { top: 110, bottom: 224 };

const COUNTRY_REGION = { latitude: 37.0902, longitude: -95.7129, latitudeDelta: 70, longitudeDelta: 70 };

/**
 * Four decimals are about 11 metres of latitude: 37.09024 becomes 37.0902. Number is needed
 * because toFixed returns text.
 */
const round = (degrees: number) => Number(degrees.toFixed(4));
