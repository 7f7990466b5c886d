import { useEffect, useState } from 'react';
import { Keyboard, View } from 'react-native';
import { QELButton } from '@/components/QELButton';
import { QELSearchItem } from '@/components/stores/QELSearchItem';
import { useAppSelector } from '@/hooks/store';
import { useTranslation } from '@/i18n/translate';
import { MapView } from '@/platform/MapView';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { searchStores } from '@/store/location/searchStores';
import { mapstyles } from '@/styles/map';
import { useTheme } from '@/theme/ThemeProvider';
import type { Position } from '@/types/device';
import type { StoreLocation } from '@/types/store';
import { tID } from '@/utils/testId';
import { MapPin } from './MapPin';
import { groupsIn, regionAround, regionOf } from './mapGroups';

interface Props {
  /** The place around which restaurants are looked for, and what was found there, the nearest first. */
  near: Position | null;
  found: readonly StoreLocation[];
  /** The restaurant to begin with. */
  start?: StoreLocation;
  /** Looks around the middle of the map instead. */
  onSearch: (middle: Position) => void;
}

/** All restaurants on a map. One of them is selected, and can be ordered from. */
export const QELMap = ({ near, found, start, onSearch }: Props) => {
  const { theme } = useTheme();
  const styles = mapstyles(theme);
  const { t } = useTranslation();
  const saved = useAppSelector(({ locationReducer }) => locationReducer.savedLocation);
  const [all, setAll] = useState<readonly StoreLocation[]>([]);
  useEffect(() => {
    void searchStores('all').then((answer) => answer.ok && setAll(answer.value));
  }, []);

  const [nearest] = found;
  const [selected, setSelected] = useState(start ?? nearest);
  const first = selected?.geoCoordinates ?? near;
  const [region, setRegion] = useState(first ? regionAround(first) : COUNTRY);
  const [shown, setShown] = useState(region);
  const move = (next: typeof region) => {
    setRegion(next);
    setShown(next);
  };

  // another search shows what it has found
  const [lastNearest, setLastNearest] = useState(start ?? nearest);
  if (nearest && nearest.vxltId !== lastNearest?.vxltId) {
    setLastNearest(nearest);
    if (!start || lastNearest !== start) {
      setSelected(nearest);
      move(regionAround(nearest.geoCoordinates));
    }
  }

  const groups = groupsIn(shown, all.length ? all : found, selected?.vxltId);
  const press = (id: string) => {
    Keyboard.dismiss();
    const group = groups.find((one) => one.id === id);
    if (!group) return;
    if (group.stores.length > 1) return move(regionOf(group, shown));
    setSelected(group.stores[0]);
  };
  return (
    <View
      role="region"
      aria-label={t('accessiblityLabel.storeSearchMap')}
      style={styles.container}
      testID={tID('qelmap/Container')}
    >
      <MapView
        region={region}
        markers={groups.map(({ id, stores, ...place }) => ({
          ...place,
          id,
          title: stores.length > 1 ? `${stores.length} ${t('locationList.results')}` : (stores[0]?.locationName ?? ''),
        }))}
        selectedId={selected?.vxltId}
        onMarkerPress={press}
        onRegionChange={setShown}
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
            analyticsClick(t('mapView.SearchThisArea'), eventsConstants.screenName.map);
            onSearch({ latitude: round(shown.latitude), longitude: round(shown.longitude) });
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
    </View>
  );
};

const COUNTRY = regionAround({ latitude: 37.0902, longitude: -95.7129 }, 70);

const round = (degrees: number) => Number(degrees.toFixed(4));
