/*
 * Draws a pressable icon for a header and reports its presses to analytics. A press goes through
 * `runAndReportPress`, which hands the icon's name to the caller's handler and then reports the
 * same name under the header's screen name. The label for screen readers comes from the caller or,
 * failing that, from a table by icon name.
 */
import { Pressable } from 'react-native';
import { type TextKey, useTranslation } from '@/i18n/translate';
import type { IconName } from '@/icons/iconName';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { headerStyles } from '@/styles/headers';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import { Icon } from './Icon';

interface Props {
  name: IconName;
  /** Receives the icon's name, so that one handler can serve both ends of a header. */
  onPress: (name: IconName) => void;
  accessibilityLabel?: string;
  testID?: string;
}

export const HeaderIcon = ({ name, onPress, accessibilityLabel, testID }: Props) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  const styles = headerStyles(theme);
  // Undefined for an icon that the table does not list. Such an icon needs an `accessibilityLabel`
  // from the caller, or the button has no label.
  const labelKey = labelKeys[name];
  return (
    <Pressable
      role="button"
      aria-label={accessibilityLabel ?? (labelKey && t(labelKey))}
      testID={testID}
      onPress={() => runAndReportPress(name, onPress)}
      style={({ pressed }) => [styles.iconButton, pressed && styles.pressed]}
    >
      <Icon name={name} width={24} height={24} fill={look(theme).ink} />
    </Pressable>
  );
};

/** Reports the press of a header icon to analytics and handles it. */
export const runAndReportPress = (name: IconName, onPress: Props['onPress']) => {
  // The handler runs first: if it throws, the press is not reported.
  onPress(name);
  analyticsClick(name, eventsConstants.screenName.header);
};

/**
 * Partial, so a new icon name compiles without an entry here. Both crosses share the label for
 * closing.
 */
const labelKeys: Partial<Record<IconName, TextKey>> = {
  'arrow-left': 'accessiblityLabel.back',
  cross: 'accessiblityLabel.close',
  'cancel-icon': 'accessiblityLabel.close',
  'menu-icon': 'accessiblityLabel.hamburger',
};
