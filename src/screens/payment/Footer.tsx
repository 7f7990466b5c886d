import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { footerStyles } from '@/styles/payment';
import { useTheme } from '@/theme/ThemeProvider';

/** The place of the main button, clear of the phone's own bar. */
export const Footer = ({ children }: { children: ReactNode }) => {
  const { theme } = useTheme();
  const { bottom } = useSafeAreaInsets();
  return <View style={[footerStyles(theme).footer, { paddingBottom: bottom + 20 }]}>{children}</View>;
};
