import { createElement, useRef, useState } from 'react';
import type { ModalProps } from 'react-native';
import { useOnChange } from '@/hooks/useOnChange';
import { phone } from './phone';

/** Behaves like the native modal on iOS: it reports when it has opened and closed, but not when it fails to open. */
export const PhoneModal = ({ visible = true, onShow, onDismiss, ...props }: ModalProps) => {
  const [state, setState] = useState({ visible: false, isOpen: false });
  if (state.visible !== visible) setState({ visible, isOpen: visible && !phone.isClosingPage });
  const { isOpen } = state;
  const wasOpen = useRef(false);
  useOnChange([isOpen], () => {
    if (isOpen) void onShow?.({} as Parameters<typeof onShow>[0]);
    else if (wasOpen.current) onDismiss?.();
    wasOpen.current = isOpen;
  });
  return isOpen ? createElement('Modal', props) : null;
};
