import { LinearGradient } from 'expo-linear-gradient';
import type { StyleProp, ViewStyle } from 'react-native';

interface Props {
  colors: readonly string[];
  /** The position of each colour, from 0 to 1; evenly spread by default. */
  stops?: readonly number[];
  /** From left to right instead of downwards. */
  horizontal?: boolean;
  style?: StyleProp<ViewStyle>;
}

export const Gradient = ({ colors, stops, horizontal, style }: Props) => {
  const [first = 'transparent', second = first, ...others] = colors;
  const [from, to, ...further] = stops ?? [];
  return (
    <LinearGradient
      colors={[first, second, ...others]}
      locations={from === undefined || to === undefined ? undefined : [from, to, ...further]}
      start={{ x: 0, y: 0 }}
      end={horizontal ? { x: 1, y: 0 } : { x: 0, y: 1 }}
      style={style}
    />
  );
};
