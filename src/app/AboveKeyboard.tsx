import { type PropsWithChildren, use } from 'react';
import { KeyboardAvoidingView } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useKeyboardShown } from '@/hooks/useKeyboardShown';

/** Keeps the app above the keyboard. That covers the phone's lower edge, which then needs no room of its own. */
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
