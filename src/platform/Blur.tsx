import { type BlurTint, BlurView } from 'expo-blur';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

const kinds = {
  dark: { tint: 'dark', veil: '#0C1B2B99' },
  light: { tint: 'light', veil: '#FFFFFF99' },
  chromeMaterialDark: { tint: 'systemChromeMaterialDark', veil: '#0C1B2BB3' },
} satisfies Record<string, { tint: BlurTint; veil: string }>;

interface Props {
  kind: keyof typeof kinds;
  /** The blur's radius in points, up to 20. */
  strength: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A tinted blur. Where the system cannot blur, as on Android, only the tint. */
export const Blur = ({ kind, strength, style, children }: Props) => (
  <BlurView tint={kinds[kind].tint} intensity={strength * 5} style={style}>
    <View style={[StyleSheet.absoluteFill, { backgroundColor: kinds[kind].veil, pointerEvents: 'none' }]} />
    {children}
  </BlurView>
);
