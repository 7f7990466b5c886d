/*
 * Fills the page with an error message and a button, plus a back arrow unless the whole app has
 * crashed. Both presses first run their action and then report the click to analytics under the
 * same screen name. The caller decides what trying again means; going back has a default from the
 * navigation hook.
 */
import { use } from 'react';
import { Pressable, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { screenNames } from '@/config/appConstants';
import { useNavigations } from '@/hooks/useNavigations';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { look } from '@/styles/look';
import { stateStyles } from '@/styles/states';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { Icon } from './Icon';
import { MessagePanel } from './MessagePanel';

interface Props {
  /**
   * Runs for the main button in both cases. After a crash the button has the "home" title, so the
   * caller must pass an action that fits it.
   */
  onTryAgainPress: () => void;
  /** Goes back one screen by default. */
  onBackPress?: () => void;
  /** The whole app has crashed: the only way on is a restart. */
  isErrorBoundary?: boolean;
}

/**
 * Names this screen in the click events of both buttons.
 */
const { networkError } = eventsConstants.screenName;

/** Replaces a screen that could not be loaded. */
export const QELNetworkError = ({ onTryAgainPress, onBackPress, isErrorBoundary }: Props) => {
  const { theme } = useTheme();
  const styles = stateStyles(theme);
  const { t } = useTranslation();
  const { backHandler } = useNavigations();
  // Reads the context directly, because useSafeAreaInsets throws when there is no provider above.
  // Without one the value is null, and the optional chaining below leaves the padding unset.
  const insets = use(SafeAreaInsetsContext);

  const goBack = () => {
    // A given onBackPress replaces the default completely; the two never run together.
    (onBackPress ?? backHandler)();
    analyticsClick('back', networkError);
  };
  const tryAgain = () => {
    // The action comes before the click event, so if it throws, no click is reported.
    onTryAgainPress();
    analyticsClick(clickName('networkError.tryAgain'), networkError);
  };

  return (
    <View
      style={[styles.page, { paddingTop: insets?.top, paddingBottom: insets?.bottom }]}
      testID="qelnetworkerror/page"
    >
      {!isErrorBoundary && (
        <Pressable
          role="button"
          aria-label={t('accessiblityLabel.back')}
          onPress={goBack}
          testID={tID('qellastpickup/backButton')}
          style={({ pressed }) => [styles.back, pressed && styles.pressed]}
        >
          <Icon name="arrow-left" width={24} height={24} fill={look(theme).ink} />
        </Pressable>
      )}
      <MessagePanel
        iconName="tomato-splat"
        screen={screenNames.somethingWrong}
        title={t('networkError.wentRogue')}
        message={`${t('networkError.systemHiccup')}\n${t('networkError.tryAgainLater')}`}
        button={{
          title: t(isErrorBoundary ? 'networkError.home' : 'networkError.tryAgain'),
          onPress: tryAgain,
          testID: tID('qelnetworkerror/tryagain'),
        }}
      />
    </View>
  );
};
