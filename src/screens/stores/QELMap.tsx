import { startTransition, useEffect, useState } from 'react';
import { Keyboard, View } from 'react-native';
import { QELButton } from '@/components/QELButton';
import { QELSearchItem } from '@/components/stores/QELSearchItem';
import { useAppSelector } from '@/hooks/store';
import { useTranslation } from '@/i18n/translate';
import { MapView } from '@/platform/MapView';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { searchStores } from '@/store/location/searchStores';
import { mapstyles } from '@/styles/map';
import { useTheme } from '@/theme/ThemeProvider';
import type { MapRegion, Position } from '@/types/device';
import type { StoreLocation } from '@/types/store';
import { tID } from '@/utils/testId';
import { MapPin } from './MapPin';
import { groupsIn, type MapFrame, middleOf, regionAround, regionOf } from './mapGroups';

interface Props {
  /** The restaurants around the searched place, the nearest first. */
  found: readonly StoreLocation[];
  /** Selected at first. */
  start?: StoreLocation;
  /** Searches around the middle of the map. */
  onSearch: (middle: Position) => void;
}

/** A map of all restaurants. One is selected and can be ordered from. */
export const QELMap = (props: Props) => {
  const { theme } = useTheme();
  const styles = mapstyles(theme);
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

const Stores = ({ found, start, onSearch, width, height }: Props & Pick<MapFrame, 'width' | 'height'>) => {
  const { theme } = useTheme();
  const styles = mapstyles(theme);
  const { t } = useTranslation();
  const saved = useAppSelector(({ locationReducer }) => locationReducer.savedLocation);
  const [all, setAll] = useState<readonly StoreLocation[]>([]);
  useEffect(() => {
    void searchStores('all').then((answer) => answer.ok && startTransition(() => setAll(answer.value)));
  }, []);

  const [nearest] = found;
  const [selected, setSelected] = useState(start ?? nearest);
  const frame = { width, height, ...(selected ? COVERED : { top: 0, bottom: 0 }) };
  // without restaurants nearby, the whole country is shown
  const [region, setRegion] = useState(selected ? regionAround(selected.geoCoordinates, frame) : COUNTRY);
  const [shown, setShown] = useState(region);
  // move the map at once and regroup the markers afterwards
  const settle = (next: MapRegion) => startTransition(() => setShown(next));

  // after a new search, show its results
  const [lastNearest, setLastNearest] = useState(start ?? nearest);
  if (nearest && nearest.vxltId !== lastNearest?.vxltId) {
    setLastNearest(nearest);
    if (!start || lastNearest !== start) {
      const next = regionAround(nearest.geoCoordinates, frame);
      setSelected(nearest);
      setRegion(next);
      setShown(next);
    }
  }

  const groups = groupsIn(shown, frame, all.length ? all : found, selected);
  const press = (id: string) => {
    Keyboard.dismiss();
    const stores = groups.find((one) => one.id === id)?.stores;
    if (!stores) return;
    const next = stores.length > 1 && regionOf(stores, shown, frame);
    if (next) {
      setRegion(next);
      settle(next);
      // restaurants in the same building take turns
    } else setSelected(stores[(stores.findIndex(({ vxltId }) => vxltId === selected?.vxltId) + 1) % stores.length]);
  };
  return (
    <>
      <MapView
        region={region}
        markers={groups.map(({ id, stores, ...place }) => ({
          ...place,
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
        onRegionChange={settle}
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
            const { latitude, longitude } = middleOf(shown, frame);
            onSearch({ latitude: round(latitude), longitude: round(longitude) });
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
const COVERED = { top: 110, bottom: 224 };

const COUNTRY = { latitude: 37.0902, longitude: -95.7129, latitudeDelta: 70, longitudeDelta: 70 };

const round = (degrees: number) => Number(degrees.toFixed(4));
