import type { ReactElement, Ref } from 'react';
import { View } from 'react-native';
import { qelmodalstyles } from '@/styles/modals';
import { useTheme } from '@/theme/ThemeProvider';
import { BottomSheet, type BottomSheetProps } from './BottomSheet';
import { QELToastMessage, type ToastHandle } from './QELToastMessage';

interface Props extends BottomSheetProps {
  Content: ReactElement;
  /** Shows toasts above the sheet, for results that leave it open. */
  toast: Ref<ToastHandle>;
}

/** A sheet that can show toasts. */
export const QELToastModal = ({ Content, toast, ...props }: Props) => {
  const { theme } = useTheme();
  const toasts = (
    <View style={qelmodalstyles(theme).toasts}>
      <QELToastMessage ref={toast} />
    </View>
  );
  return (
    <BottomSheet {...props} above={toasts}>
      {Content}
    </BottomSheet>
  );
};
