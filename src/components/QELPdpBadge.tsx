import { type StyleProp, View, type ViewStyle } from 'react-native';
import { kitStyles } from '@/styles/kit';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import { getBadgeStyle, getBadgeTextStyle } from '@/utils/loyaltyBadges';
import { QELText } from './QELText';

interface Props {
  /** Without a text nothing is drawn. */
  text?: string | null;
  viewStyle?: StyleProp<ViewStyle>;
  testID?: string;
  testIDs?: { text?: string };
}

/** A badge on a dish, reward or deal, such as "New" or "Unavailable". Its colour depends on the text. */
export const QELPdpBadge = ({ text, viewStyle, testID, testIDs }: Props) => {
  const { theme } = useTheme();
  if (!text) return null;
  const styles = kitStyles(theme);
  return (
    <View
      style={[styles.badge, { backgroundColor: getBadgeStyle(text, look(theme).badges) }, viewStyle]}
      testID={testID}
    >
      <QELText style={[styles.badgeText, { color: getBadgeTextStyle(text) }]} testID={testIDs?.text}>
        {text}
      </QELText>
    </View>
  );
};
