import { View } from 'react-native';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { navigateToTab } from '@/hooks/rootNavigation';
import { useTranslation } from '@/i18n/translate';
import { qelproductdetail } from '@/styles/product';
import { useTheme } from '@/theme/ThemeProvider';

/** Stands in the place of the options while a product is sold out. */
export const SoldOut = () => {
  const { theme } = useTheme();
  const styles = qelproductdetail(theme);
  const { t } = useTranslation();
  return (
    <View style={styles.soldOut}>
      <QELText style={styles.soldOutText}>{t('accessiblityLabel.productUnavailable')}</QELText>
      <QELButton kind="second" title={t('home.exploreMenu')} onPress={() => navigateToTab('menu')} />
    </View>
  );
};
