/*
 * Wraps its children in the footer style, with the lower safe area inset plus 16 as padding below
 * them.
 */
import { type ReactNode, use } from 'react';
import { View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { footerStyles } from '@/styles/kit';
import { useTheme } from '@/theme/ThemeProvider';

/** Holds a screen's main button above the phone's own bar. */
export const Footer = ({ children }: { children: ReactNode }) => {
  const { theme } = useTheme();
  // Null without a provider, which leaves a padding of 16; an inset of 34 gives 50.
  const insets = use(SafeAreaInsetsContext);
  return <View style={[footerStyles(theme).footer, { paddingBottom: (insets?.bottom ?? 0) + 16 }]}>{children}</View>;
};
