import { View } from 'react-native';
import { findStore } from '@/components/orderSetup/ways';
import { StatePanel } from '@/components/StatePanel';
import { isBuilt, navigateToTab } from '@/hooks/rootNavigation';
import { useTranslation } from '@/i18n/translate';
import { qelproductdetail } from '@/styles/product';
import { useTheme } from '@/theme/ThemeProvider';
import { ProductTopBar } from './ProductTopBar';

/** Stands in the page's place when no restaurant is chosen, or when the chosen one does not have the product. */
export const NoProduct = ({ isWithoutStore }: { isWithoutStore: boolean }) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  return (
    <View style={qelproductdetail(theme).mainContainer}>
      <ProductTopBar />
      {isWithoutStore ? (
        <StatePanel
          iconName="locations-map"
          title={t('location.setLocationMessage')}
          message={t('location.setLocationSubtext')}
          button={isBuilt('QELStoreSearch') ? { title: t('home.selectLocation'), onPress: findStore } : undefined}
        />
      ) : (
        <StatePanel
          iconName="tomato-splat"
          title={t('accessiblityLabel.productUnavailable')}
          button={{ title: t('home.exploreMenu'), onPress: () => navigateToTab('menu') }}
        />
      )}
    </View>
  );
};
