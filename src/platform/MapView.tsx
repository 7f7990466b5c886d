/*
 * Shows the phone's own map with the caller's markers and keeps the region of both in step. When a
 * movement ends, the map's region is stored in `shownRegion` and reported. If the caller hands it
 * back as `region`, the effect recognises it and does nothing; a different region starts an
 * animation.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import PhoneMap, { Marker } from 'react-native-maps';
import type { MapRegion } from '@/types/device';
import { isSameRegion } from './mapRegion';
import type { MapViewProps } from './viewProps';

const MOVE_MILLISECONDS = 500;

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
  // A ref, because a change must not cause another render.
  const shownRegion = useRef(region);

  // do not move the map if the caller only returns the region that the map has reported
  useEffect(() => {
    if (!isSameRegion(region, shownRegion.current)) map.current?.animateToRegion(region, MOVE_MILLISECONDS);
  }, [region]);

  return (
    <PhoneMap
      ref={map}
      initialRegion={region}
      onRegionChangeComplete={(newRegion: MapRegion) => {
        // Stored before the caller hears of it, so the effect can already compare with it when the
        // region comes back.
        shownRegion.current = newRegion;
        onRegionChange?.(newRegion);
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
            centerOffset={{ x: 0, y: isSelected ? -PIN_HEIGHT / 2 : 0 }}
            accessibilityLabel={marker.title}
            zIndex={isSelected ? 1 : 0}
            onPress={() => onMarkerPress(marker.id)}
          >
            <View style={styles.touchArea}>{renderMarker(marker)}</View>
          </Marker>
        );
      })}
    </PhoneMap>
  );
};

/**
 * The selected marker must be drawn this high: raised by half of it, 35 points, its lower edge
 * meets the coordinate.
 */
const PIN_HEIGHT = 70;

const styles = StyleSheet.create({
  // large enough for a finger
  touchArea: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
