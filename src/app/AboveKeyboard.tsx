import { type PropsWithChildren, use } from 'react';
import { KeyboardAvoidingView } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useKeyboardShown } from '@/hooks/useKeyboardShown';

/** Keeps the app above the keyboard. The bottom safe area is dropped meanwhile, because the keyboard covers it. */
export const AboveKeyboard = ({ children }: PropsWithChildren) => {
  const insets = use(SafeAreaInsetsContext);
  const isCovered = useKeyboardShown();
  return (
    <SafeAreaInsetsContext value={insets && isCovered ? { ...insets, bottom: 0 } : insets}>
      <KeyboardAvoidingView style={{ flex: 1 }} behavior="padding">
        {children}
      </KeyboardAvoidingView>
    </SafeAreaInsetsContext>
  );
};
