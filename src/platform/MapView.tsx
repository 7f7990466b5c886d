import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import PhoneMap, { Marker } from 'react-native-maps';
import type { MapRegion } from '@/types/device';
import { isSameRegion } from './mapPlane';
import type { MapViewProps } from './viewProps';

const MOVE = 500;

export const MapView = ({
  region,
  markers,
  selectedId,
  onMarkerPress,
  onRegionChange,
  renderMarker,
  style,
}: MapViewProps) => {
  const map = useRef<PhoneMap>(null);
  const shown = useRef(region);

  // do not move the map if the caller only returns the region that the map has reported
  useEffect(() => {
    if (!isSameRegion(region, shown.current)) map.current?.animateToRegion(region, MOVE);
  }, [region]);

  return (
    <PhoneMap
      ref={map}
      initialRegion={region}
      onRegionChangeComplete={(now: MapRegion) => {
        shown.current = now;
        onRegionChange?.(now);
      }}
      style={style}
    >
      {markers.map((marker) => {
        const isSelected = marker.id === selectedId;
        return (
          <Marker
            key={marker.id}
            coordinate={{ latitude: marker.latitude, longitude: marker.longitude }}
            // one map library uses `anchor`, the other `centerOffset`
            anchor={{ x: 0.5, y: isSelected ? 1 : 0.5 }}
            centerOffset={{ x: 0, y: isSelected ? -PIN / 2 : 0 }}
            accessibilityLabel={marker.title}
            zIndex={isSelected ? 1 : 0}
            onPress={() => onMarkerPress(marker.id)}
          >
            <View style={styles.spot}>{renderMarker(marker)}</View>
          </Marker>
        );
      })}
    </PhoneMap>
  );
};

/** The height of the selected marker. */
const PIN = 70;

const styles = StyleSheet.create({
  // large enough for a finger
  spot: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
