import { useRef, useState } from 'react';
import { type GestureResponderEvent, Pressable, StyleSheet, Text, View } from 'react-native';
import { dragged, placeOn, zoomed } from './mapPlane';
import type { MapViewProps } from './viewProps';

const streets = [12, 37, 58, 83] as const;

/** Where a street stands after the ground has moved by so many map widths; one that leaves comes back opposite. */
const streetAt = (street: number, moved: number) => `${(((street + moved * 100) % 100) + 100) % 100}%` as const;

/** A quiet plane in place of the phone's map: no tiles, no streets, but markers where they belong. */
export const MapView = ({
  region,
  markers,
  selectedId,
  onMarkerPress,
  onRegionChange,
  renderMarker,
  style,
}: MapViewProps) => {
  const [asked, setAsked] = useState(region);
  const [view, setView] = useState(region);
  const size = useRef({ width: 1, height: 1 });
  const finger = useRef({ x: 0, y: 0 });

  if (asked !== region) {
    setAsked(region);
    setView(region);
  }

  const place = ({ nativeEvent }: GestureResponderEvent) => ({ x: nativeEvent.pageX, y: nativeEvent.pageY });

  const drag = (event: GestureResponderEvent) => {
    const now = place(event);
    const { width, height } = size.current;
    setView(dragged(view, (now.x - finger.current.x) / width, (now.y - finger.current.y) / height));
    finger.current = now;
  };

  const zoom = (factor: number) => {
    const next = zoomed(view, factor);
    setView(next);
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
      }}
      onResponderMove={drag}
      onResponderRelease={() => onRegionChange?.(view)}
    >
      {streets.map((at) => (
        <View
          key={at}
          style={[
            styles.street,
            { left: streetAt(at, -view.longitude / view.longitudeDelta), top: 0, bottom: 0, width: 6 },
          ]}
        />
      ))}
      {streets.map((at) => (
        <View
          key={at}
          style={[
            styles.street,
            { top: streetAt(at, view.latitude / view.latitudeDelta), left: 0, right: 0, height: 6 },
          ]}
        />
      ))}
      {markers.map((marker) => {
        const { x, y } = placeOn(view, marker);
        if (x < 0 || x > 1 || y < 0 || y > 1) return null;
        const isSelected = marker.id === selectedId;
        return (
          <Pressable
            key={marker.id}
            role="button"
            accessibilityLabel={marker.title}
            onPress={() => onMarkerPress(marker.id)}
            style={[styles.marker, { left: `${x * 100}%`, top: `${y * 100}%`, zIndex: isSelected ? 1 : 0 }]}
          >
            {renderMarker?.(marker) ?? <View style={[styles.pin, isSelected && styles.selectedPin]} />}
          </Pressable>
        );
      })}
      <View style={styles.buttons}>
        <Pressable role="button" accessibilityLabel="Zoom in" onPress={() => zoom(0.5)} style={styles.button}>
          <Text>+</Text>
        </Pressable>
        <Pressable role="button" accessibilityLabel="Zoom out" onPress={() => zoom(2)} style={styles.button}>
          <Text>−</Text>
        </Pressable>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  plane: { backgroundColor: '#EEF1EA', overflow: 'hidden', userSelect: 'none' },
  street: { position: 'absolute', backgroundColor: '#FFFFFF' },
  marker: { position: 'absolute', transform: [{ translateX: '-50%' }, { translateY: '-100%' }] },
  pin: { width: 20, height: 20, borderRadius: 10, borderWidth: 3, borderColor: '#FFFFFF', backgroundColor: '#242021' },
  selectedPin: { backgroundColor: '#D54107' },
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
