/*
 * Shows an info icon beside a short translated note, in the colours of the current theme. Without
 * a text of its own it gives the note about the handoff.
 */
import { View } from 'react-native';
import { type TextKey, useTranslation } from '@/i18n/translate';
import { look } from '@/styles/look';
import { menuDependsOnSetupNoteStyles } from '@/styles/stores';
import { useTheme } from '@/theme/ThemeProvider';
import { Icon } from '../Icon';
import { QELText } from '../QELText';

interface Props {
  /**
   * A translation key, not a finished text, because it is translated here.
   */
  text?: TextKey;
  /**
   * Set on the text itself and used as given, without tID.
   */
  testID?: string;
}

/** Says that menu and prices depend on the handoff or, with another text, on the restaurant. */
export const MenuDependsOnSetupNote = ({ text = 'confirmOrderModal.disclimer', testID }: Props) => {
  const { theme } = useTheme();
  const styles = menuDependsOnSetupNoteStyles(theme);
  const { t } = useTranslation();
  return (
    <View style={styles.disclaimer}>
      <Icon name="info-icon" width={18} height={18} fill={look(theme).subtle} />
      <QELText style={styles.disclaimerText} testID={testID}>
        {t(text)}
      </QELText>
    </View>
  );
};
