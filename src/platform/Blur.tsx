import { type BlurTint, BlurView } from 'expo-blur';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { platformName } from './device';

const kinds = {
  dark: { tint: 'dark', overlay: '#0C1B2B99' },
  light: { tint: 'light', overlay: '#FFFFFF99' },
} satisfies Record<string, { tint: BlurTint; overlay: string }>;

interface Props {
  kind: keyof typeof kinds;
  style?: StyleProp<ViewStyle>;
}

/** A tinted blur. Android cannot blur, so there it is only the tint, and always dark: a light one looks washed out. */
export const Blur = ({ kind, style }: Props) => {
  const { tint, overlay } = kinds[platformName === 'android' ? 'dark' : kind];
  return (
    <BlurView tint={tint} intensity={15} style={style}>
      <View style={[StyleSheet.absoluteFill, { backgroundColor: overlay, pointerEvents: 'none' }]} />
    </BlurView>
  );
};
