import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TapFilterProps } from './viewProps';

interface Touch {
  nativeEvent: { pageX: number; pageY: number; screenX?: number; screenY?: number; timestamp: number };
}

/** Keeps taps from everything inside, sheets and pages with windows of their own included. */
export const TapFilter = ({ isIgnored, children }: PropsWithChildren<TapFilterProps>) => (
  <View
    // an iPhone's page that slides over another begins further down, and counts its points from there
    onStartShouldSetResponderCapture={({ nativeEvent: { pageX, pageY, screenX, screenY, timestamp } }: Touch) =>
      isIgnored({ x: screenX ?? pageX, y: screenY ?? pageY, time: timestamp })
    }
    style={styles.filter}
  >
    {children}
  </View>
);

const styles = StyleSheet.create({ filter: { flex: 1 } });
