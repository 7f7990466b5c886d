import { type PropsWithChildren, use, useState } from 'react';
import { KeyboardAvoidingView, useWindowDimensions } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { platformName } from '@/platform/device';

/**
 * Around a screen that slides over another. An iPhone gives it a window of its own, which begins below the status bar and
 * ends at the phone's edge, so that it has to keep clear of the keyboard by itself.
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
