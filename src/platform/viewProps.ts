import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { MapMarker, MapRegion, Tap } from '@/types/device';

export interface TapFilterProps {
  /** Asked for each tap before anything else hears of it. Keys and screen readers press without one. */
  isIgnored: (tap: Tap) => boolean;
}

export interface BarcodeCameraProps {
  /** Called for every reading: a code that stays in view is reported again and again. */
  onScanned: (code: string) => void;
  style?: StyleProp<ViewStyle>;
}

export interface MapViewProps {
  /** What the map shows at first; it moves whenever another record is given. */
  region: MapRegion;
  markers: MapMarker[];
  /** It stands on its place, the others lie around theirs. */
  selectedId?: string;
  onMarkerPress: (id: string) => void;
  /** Called at the end of each move, also of one that `region` has started. */
  onRegionChange?: (region: MapRegion) => void;
  renderMarker: (marker: MapMarker) => ReactNode;
  style?: StyleProp<ViewStyle>;
}
