import { useRef, useState } from 'react';
import { type GestureResponderEvent, Pressable, StyleSheet, Text, View } from 'react-native';
import type { MapMarker, MapRegion } from '@/types/device';
import { dragged, placeOn, zoomed } from './mapPlane';
import type { MapViewProps } from './viewProps';

/**
 * A plain plane instead of the phone's map: no tiles and no names, but markers in the right places. It uses plain DOM
 * elements, because a map can have hundreds of markers.
 */
export const MapView = ({ region, onRegionChange, style, ...markers }: MapViewProps) => {
  const [asked, setAsked] = useState(region);
  const [view, setView] = useState(region);
  /** How far the map has been dragged, in points. */
  const [moved, setMoved] = useState(still);
  const size = useRef({ width: 1, height: 1 });
  const finger = useRef(still);
  const isDragged = useRef(false);

  if (asked !== region) {
    setAsked(region);
    setView(region);
  }

  const place = ({ nativeEvent }: GestureResponderEvent) => ({ x: nativeEvent.pageX, y: nativeEvent.pageY });

  const drag = (event: GestureResponderEvent) => {
    const now = place(event);
    const [x, y] = [now.x - finger.current.x, now.y - finger.current.y];
    isDragged.current ||= Math.hypot(x, y) > SLOP;
    if (isDragged.current) setMoved({ x, y });
  };

  const go = (next: MapRegion) => {
    setView(next);
    setMoved(still);
    onRegionChange?.(next);
  };

  return (
    <View
      style={[styles.plane, style]}
      onLayout={({ nativeEvent }) => {
        size.current = nativeEvent.layout;
      }}
      onStartShouldSetResponder={() => true}
      onResponderGrant={(event) => {
        finger.current = place(event);
        isDragged.current = false;
      }}
      onResponderMove={drag}
      onResponderRelease={() => {
        const { width, height } = size.current;
        if (moved !== still) go(dragged(view, moved.x / width, moved.y / height));
      }}
    >
      <div
        style={{ ...ground, transform: `translate(${moved.x}px, ${moved.y}px)` }}
        // a drag that ends on a marker is no click
        onClickCapture={(event) => isDragged.current && event.stopPropagation()}
      >
        <Streets view={view} />
        <Markers {...markers} view={view} />
      </div>
      <View style={styles.buttons}>
        <Pressable
          role="button"
          accessibilityLabel="Zoom in"
          onPress={() => go(zoomed(view, 0.5))}
          style={styles.button}
        >
          <Text>+</Text>
        </Pressable>
        <Pressable
          role="button"
          accessibilityLabel="Zoom out"
          onPress={() => go(zoomed(view, 2))}
          style={styles.button}
        >
          <Text>−</Text>
        </Pressable>
      </View>
    </View>
  );
};

const still = { x: 0, y: 0 };

/** A movement of fewer points is still a click. */
const SLOP = 4;

type MarkersProps = Omit<MapViewProps, 'region' | 'onRegionChange' | 'style'> & { view: MapRegion };

const Markers = ({ view, markers, selectedId, ...props }: MarkersProps) =>
  markers.map((marker) => {
    const { x, y } = placeOn(view, marker);
    return <Marker key={marker.id} {...props} marker={marker} x={x} y={y} isSelected={marker.id === selectedId} />;
  });

interface MarkerProps extends Pick<MapViewProps, 'onMarkerPress' | 'renderMarker'> {
  marker: MapMarker;
  x: number;
  y: number;
  isSelected: boolean;
}

const Marker = ({ marker, x, y, isSelected, onMarkerPress, renderMarker }: MarkerProps) => (
  <button
    type="button"
    aria-label={marker.title}
    onClick={() => onMarkerPress(marker.id)}
    style={{ ...spot, ...(isSelected && foot), left: `${x * 100}%`, top: `${y * 100}%` }}
  >
    {renderMarker(marker)}
  </button>
);

/** Lines that make the map's movement visible. */
const Streets = ({ view }: { view: MapRegion }) => {
  const at = (degrees: number, delta: number) => `${(((degrees / delta) % 1) * 100).toFixed(2)}vw`;
  return (
    <div
      style={{
        ...streets,
        backgroundPosition: `${at(-view.longitude, view.longitudeDelta)} ${at(view.latitude, view.latitudeDelta)}`,
      }}
    />
  );
};

const ground = { position: 'absolute', inset: 0 } as const;

const street = (direction: string) => `linear-gradient(${direction}, #FFFFFF 6px, transparent 6px)`;
const streets = {
  position: 'absolute',
  // as far as a drag can reach
  inset: '-100%',
  backgroundImage: `${street('90deg')}, ${street('180deg')}`,
  backgroundSize: '25vw 34vw',
} as const;

const spot = {
  position: 'absolute',
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  minWidth: 44,
  minHeight: 44,
  padding: 0,
  border: 0,
  background: 'none',
  transform: 'translate(-50%, -50%)',
} as const;
const foot = { transform: 'translate(-50%, -100%)', zIndex: 1 } as const;

const styles = StyleSheet.create({
  plane: { backgroundColor: '#EEF1EA', overflow: 'hidden', userSelect: 'none' },
  buttons: { position: 'absolute', right: 12, top: 72, gap: 8, zIndex: 2 },
  button: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF',
  },
});
