import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TapFilterProps } from './viewProps';

interface Touch {
  nativeEvent: { pageX: number; pageY: number; screenX?: number; screenY?: number; timestamp: number };
}

/** Ignores taps for everything inside, including sheets and pages with their own window. */
export const TapFilter = ({ isIgnored, children }: PropsWithChildren<TapFilterProps>) => (
  <View
    // on an iPhone a page presented as a sheet has its own origin, so use screen coordinates
    onStartShouldSetResponderCapture={({ nativeEvent: { pageX, pageY, screenX, screenY, timestamp } }: Touch) =>
      isIgnored({ x: screenX ?? pageX, y: screenY ?? pageY, time: timestamp })
    }
    style={styles.filter}
  >
    {children}
  </View>
);

const styles = StyleSheet.create({ filter: { flex: 1 } });
