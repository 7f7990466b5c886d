import { type BlurTint, BlurView } from 'expo-blur';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

const kinds = {
  dark: { tint: 'dark', overlay: '#0C1B2B99' },
  light: { tint: 'light', overlay: '#FFFFFF99' },
} satisfies Record<string, { tint: BlurTint; overlay: string }>;

interface Props {
  kind: keyof typeof kinds;
  style?: StyleProp<ViewStyle>;
}

/** A tinted blur. Where the system cannot blur, as on Android, only the tint. */
export const Blur = ({ kind, style }: Props) => (
  <BlurView tint={kinds[kind].tint} intensity={15} style={style}>
    <View style={[StyleSheet.absoluteFill, { backgroundColor: kinds[kind].overlay, pointerEvents: 'none' }]} />
  </BlurView>
);
