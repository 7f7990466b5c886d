import type { ReactElement, Ref } from 'react';
import { BottomSheet, type BottomSheetProps } from './BottomSheet';
import { QELToastMessage, type ToastHandle } from './QELToastMessage';

interface Props extends BottomSheetProps {
  Content: ReactElement;
  /** Fires a toast over the sheet, for a result that leaves it open. */
  toast: Ref<ToastHandle>;
}

export const QELToastModal = ({ Content, toast, ...props }: Props) => (
  <BottomSheet {...props} above={<QELToastMessage ref={toast} />}>
    {Content}
  </BottomSheet>
);
