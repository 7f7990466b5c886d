import { createElement, useEffect, useRef } from 'react';
import type { ModalProps } from 'react-native';

/** A native sheet as iOS has it, which tells when the last one has gone. */
export const PhoneModal = ({ visible = true, onDismiss, ...props }: ModalProps) => {
  const wasVisible = useRef(visible);
  useEffect(() => {
    if (wasVisible.current && !visible) onDismiss?.();
    wasVisible.current = visible;
  }, [visible, onDismiss]);
  return visible ? createElement('Modal', props) : null;
};
