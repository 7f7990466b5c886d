import { useEffect, useRef } from 'react';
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

  // A caller that hands back what the map has reported must not move it again.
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
      {markers.map((marker) => (
        <Marker
          key={marker.id}
          coordinate={{ latitude: marker.latitude, longitude: marker.longitude }}
          accessibilityLabel={marker.title}
          zIndex={marker.id === selectedId ? 1 : 0}
          onPress={() => onMarkerPress(marker.id)}
        >
          {renderMarker?.(marker)}
        </Marker>
      ))}
    </PhoneMap>
  );
};
