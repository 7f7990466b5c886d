import { View } from 'react-native';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { navigateToTab } from '@/hooks/rootNavigation';
import { useTranslation } from '@/i18n/translate';
import { qelproductdetail } from '@/styles/product';
import { useTheme } from '@/theme/ThemeProvider';

/** Shown in place of the options of a product that is sold out. A sheet has no way to the menu: it closes first. */
export const SoldOut = ({ inSheet = false }) => {
  const { theme } = useTheme();
  const styles = qelproductdetail(theme);
  const { t } = useTranslation();
  return (
    <View style={styles.soldOut}>
      <QELText style={styles.soldOutText}>{t('accessiblityLabel.productUnavailable')}</QELText>
      {!inSheet && <QELButton kind="second" title={t('home.exploreMenu')} onPress={() => navigateToTab('menu')} />}
    </View>
  );
};
