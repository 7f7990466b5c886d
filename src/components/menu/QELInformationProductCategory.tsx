/*
 * Shows an info icon beside one translated text, which is the general menu notice unless the
 * caller chooses another.
 */
import { View } from 'react-native';
import { Icon } from '@/components/Icon';
import { QELText } from '@/components/QELText';
import { type TextKey, useTranslation } from '@/i18n/translate';
import { look } from '@/styles/look';
import { qelinformationproductcategory } from '@/styles/menu';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';

interface Props {
  /**
   * A translation key, not the words themselves: it goes through `t` when the notice is drawn.
   * Being typed as `TextKey`, a key that the translations do not have is refused when the types
   * are checked.
   */
  text?: TextKey;
}

/** The brand's notice about allergens. */
export const QELInformationProductCategory = ({ text = 'menu.textfromCMS' }: Props) => {
  const { theme } = useTheme();
  const styles = qelinformationproductcategory(theme);
  const { t } = useTranslation();
  return (
    <View style={styles.informationProductCategoryView} testID={tID('informationProductCategoryView')}>
      <Icon name="info-small-icon" width={12} height={12} fill={look(theme).subtle} style={styles.icon} />
      <QELText style={styles.informationProductCategoryText}>{t(text)}</QELText>
    </View>
  );
};
