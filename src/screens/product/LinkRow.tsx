/*
 * Draws a pressable row with a text and a chevron, and reports each press to analytics as a click
 * on the product page. The `text` key is used twice, for the translated label and for the name of
 * the click, so a new row needs a key that both `t` and `clickName` accept.
 */
import { Pressable } from 'react-native';
import { Icon } from '@/components/Icon';
import { QELText } from '@/components/QELText';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { type ClickKey, clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { look } from '@/styles/look';
import { qelproductdetail } from '@/styles/product';
import { useTheme } from '@/theme/ThemeProvider';

/** A row that opens something. */
export const LinkRow = ({ text, onPress, testID }: { text: ClickKey; onPress: () => void; testID: string }) => {
  const { theme } = useTheme();
  const styles = qelproductdetail(theme);
  const { t } = useTranslation();
  const press = () => {
    // The action comes first, so a press whose action throws is not reported.
    onPress();
    analyticsClick(clickName(text), eventsConstants.screenName.pdp);
  };
  return (
    <Pressable
      role="button"
      onPress={press}
      style={({ pressed }) => [styles.link, pressed && styles.pressed]}
      testID={testID}
    >
      <QELText style={styles.nutritionalText}>{t(text)}</QELText>
      <Icon name="chevron-right-small" width={12} height={12} fill={look(theme).ink} />
    </Pressable>
  );
};
