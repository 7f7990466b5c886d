import { type PropsWithChildren, use, useState } from 'react';
import { KeyboardAvoidingView, useWindowDimensions } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { platformName } from '@/platform/device';

/**
 * Wraps a screen that is presented as a sheet. On an iPhone it has its own window, which starts below the status bar,
 * so it must avoid the keyboard itself.
 */
export const OwnWindow = ({ children }: PropsWithChildren) => {
  const insets = use(SafeAreaInsetsContext);
  const phone = useWindowDimensions();
  const [height, setHeight] = useState(phone.height);
  if (platformName !== 'ios') return children;
  return (
    <SafeAreaInsetsContext value={insets && { ...insets, top: 0 }}>
      <KeyboardAvoidingView
        behavior="padding"
        keyboardVerticalOffset={phone.height - height}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        style={{ flex: 1 }}
        testID="own-window"
      >
        {children}
      </KeyboardAvoidingView>
    </SafeAreaInsetsContext>
  );
};
