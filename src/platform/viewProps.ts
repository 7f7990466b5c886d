import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { MapMarker, MapRegion, Tap } from '@/types/device';

export interface TapFilterProps {
  /** Called for each tap before anything else handles it. Presses by keyboard or screen reader are no taps. */
  isIgnored: (tap: Tap) => boolean;
}

export interface BarcodeCameraProps {
  /** Called repeatedly while a code stays in view. */
  onScanned: (code: string) => void;
  style?: StyleProp<ViewStyle>;
}

export interface MapViewProps {
  /** The visible region. The map moves when it gets another record. */
  region: MapRegion;
  markers: MapMarker[];
  /** This marker's tip marks the place; the others are centred on theirs. */
  selectedId?: string;
  onMarkerPress: (id: string) => void;
  /** Called at the end of each movement, including those caused by `region`. */
  onRegionChange?: (region: MapRegion) => void;
  renderMarker: (marker: MapMarker) => ReactNode;
  style?: StyleProp<ViewStyle>;
}
