/*
 * Provides the common layout of the status pages. Texts and drawing go straight through to
 * MessagePanel, while the button is assembled here from a single key that serves both as its label
 * and as its name in analytics.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { MessagePanel } from '@/components/MessagePanel';
import { useTranslation } from '@/i18n/translate';
import type { IconName } from '@/icons/iconName';
import { analyticsClick } from '@/services/analytics';
import { type ClickKey, clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { stateStyles } from '@/styles/states';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';

interface Props {
  iconName: IconName;
  /** One of `screenNames`; it selects the form of the drawing. */
  screen: string;
  /** Replaces the drawing. */
  picture?: ReactNode;
  title: string;
  message: string;
  /**
   * A translation key, not finished text, unlike `title` and `message`, which arrive translated.
   */
  button: ClickKey;
  onPress: () => void;
  testID?: string;
  /**
   * Replaces the default test ID of the button, `tryAgainBtn`, for pages whose button does
   * something else.
   */
  testIDs?: { button?: string };
}

/** A full page that says why the app cannot continue, with one button. */
export const StatusPage = ({ button, onPress, testID, testIDs, ...panel }: Props) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  // The action starts first and is not awaited, so the click is recorded without waiting for its
  // outcome.
  const press = () => {
    onPress();
    analyticsClick(clickName(button), eventsConstants.screenName.statusOverlay);
  };
  return (
    <View style={stateStyles(theme).page} testID={testID}>
      <MessagePanel
        {...panel}
        button={{ title: t(button), onPress: press, testID: testIDs?.button ?? tID('tryAgainBtn') }}
      />
    </View>
  );
};
