/*
 * Draws a plane with markers that can be dragged and zoomed. `view` is the region on display, and
 * markers are placed as shares of it. A drag only shifts the ground by `dragOffset`; on release
 * the shift becomes a new `view`, which is reported to the caller. A new `region` from the caller
 * replaces `view`.
 */
import { useRef, useState } from 'react';
import { type GestureResponderEvent, Pressable, StyleSheet, Text, View } from 'react-native';
import type { MapMarker, MapRegion } from '@/types/device';
import { dragRegion, toMapPoint, zoomRegion } from './mapRegion';
import type { MapViewProps } from './viewProps';

/**
 * A plain plane instead of the phone's map: no tiles and no names, but markers in the right places. It uses plain DOM
 * elements, because a map can have hundreds of markers.
 */
export const MapView = ({ region, onRegionChange, style, ...markers }: MapViewProps) => {
  const [requestedRegion, setRequestedRegion] = useState(region);
  const [view, setView] = useState(region);
  /** How far the map has been dragged, in points. */
  const [dragOffset, setDragOffset] = useState(noOffset);
  // Starts at 1 by 1, so a release before the first layout does not divide by zero.
  const size = useRef({ width: 1, height: 1 });
  const dragStart = useRef(noOffset);
  // Stays true after the release until the next touch begins, because the browser sends the click
  // only after the release.
  const isDragged = useRef(false);

  // Compared by identity: a new object resets the view even if its numbers are the same, so the
  // caller must keep the object while the region is unchanged. Setting state during rendering
  // makes React start again before the old view is drawn.
  if (requestedRegion !== region) {
    setRequestedRegion(region);
    setView(region);
  }

  const touchPoint = ({ nativeEvent }: GestureResponderEvent) => ({ x: nativeEvent.pageX, y: nativeEvent.pageY });

  const drag = (event: GestureResponderEvent) => {
    const point = touchPoint(event);
    const [x, y] = [point.x - dragStart.current.x, point.y - dragStart.current.y];
    // Once a drag, it stays one, even if the pointer returns to its start. A movement of 3, 3 is
    // about 4.24 long and counts; one of 4, 0 does not.
    isDragged.current ||= Math.hypot(x, y) > MIN_DRAG;
    if (isDragged.current) setDragOffset({ x, y });
  };

  // The view and the offset change in the same render; otherwise the ground would jump for a
  // moment.
  const moveTo = (next: MapRegion) => {
    setView(next);
    setDragOffset(noOffset);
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
        dragStart.current = touchPoint(event);
        isDragged.current = false;
      }}
      onResponderMove={drag}
      onResponderRelease={() => {
        // The offset is passed on as a share of the plane: 100 points on a width of 400 are 0.25.
        const { width, height } = size.current;
        if (dragOffset !== noOffset) moveTo(dragRegion(view, dragOffset.x / width, dragOffset.y / height));
      }}
    >
      <div
        style={{ ...groundStyle, transform: `translate(${dragOffset.x}px, ${dragOffset.y}px)` }}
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
          onPress={() => moveTo(zoomRegion(view, 0.5))}
          style={styles.button}
        >
          <Text>+</Text>
        </Pressable>
        <Pressable
          role="button"
          accessibilityLabel="Zoom out"
          onPress={() => moveTo(zoomRegion(view, 2))}
          style={styles.button}
        >
          <Text>−</Text>
        </Pressable>
      </View>
    </View>
  );
};

/**
 * Compared by identity on release: as long as the state holds this very object, nothing was
 * dragged and no region is reported. A fresh object with zeros would turn a plain tap into a
 * movement.
 */
const noOffset = { x: 0, y: 0 };

/** A movement of fewer points is still a click. */
const MIN_DRAG = 4;

type MarkersProps = Omit<MapViewProps, 'region' | 'onRegionChange' | 'style'> & { view: MapRegion };

const Markers = ({ view, markers, selectedId, ...props }: MarkersProps) =>
  markers.map((marker) => {
    const { x, y } = toMapPoint(view, marker);
    return <Marker key={marker.id} {...props} marker={marker} x={x} y={y} isSelected={marker.id === selectedId} />;
  });

interface MarkerProps extends Pick<MapViewProps, 'onMarkerPress' | 'renderMarker'> {
  marker: MapMarker;
  x: number;
  y: number;
  isSelected: boolean;
}

/**
 * `x` and `y` are shares of the plane from its left and top edges: 0.5 becomes 50%.
 */
const Marker = ({ marker, x, y, isSelected, onMarkerPress, renderMarker }: MarkerProps) => (
  <button
    type="button"
    aria-label={marker.title}
    onClick={() => onMarkerPress(marker.id)}
    style={{ ...markerStyle, ...(isSelected && selectedMarkerStyle), left: `${x * 100}%`, top: `${y * 100}%` }}
  >
    {renderMarker(marker)}
  </button>
);

/** Lines that make the map's movement visible. */
const Streets = ({ view }: { view: MapRegion }) => {
  // Shifts the pattern by the part of a view that is left after whole ones: 10.5 degrees at a
  // delta of 4 are 2.625 views, so 62.50vw. The longitude is negated because the ground moves left
  // when the view moves east; it moves down when the view moves north.
  const at = (degrees: number, delta: number) => `${(((degrees / delta) % 1) * 100).toFixed(2)}vw`;
  return (
    <div
      style={{
        ...streetsStyle,
        backgroundPosition: `${at(-view.longitude, view.longitudeDelta)} ${at(view.latitude, view.latitudeDelta)}`,
      }}
    />
  );
};

const groundStyle = { position: 'absolute', inset: 0 } as const;

/**
 * A line of 6 pixels at the start of each tile. The rest is transparent, so the other direction's
 * lines and the plane's colour show through.
 */
const street = (direction: string) => `linear-gradient(${direction}, #FFFFFF 6px, transparent 6px)`;
const streetsStyle = {
  position: 'absolute',
  // as far as a drag can reach
  inset: '-100%',
  backgroundImage: `${street('90deg')}, ${street('180deg')}`,
  backgroundSize: '25vw 34vw',
} as const;

/**
 * `left` and `top` place the corner of the button; the shift by half its own size puts its centre
 * on the point.
 */
const markerStyle = {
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
/**
 * Replaces the centring, so the lower edge of the selected marker is on the point, as on phones.
 */
const selectedMarkerStyle = { transform: 'translate(-50%, -100%)', zIndex: 1 } as const;

/**
 * `overflow` cuts off the streets, which extend far beyond the plane.
 */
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
