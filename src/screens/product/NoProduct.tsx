/*
 * Fills the whole screen with the top bar and one of two panels: the store chooser, or a message
 * whose button leads to the menu tab. The caller decides which one through `isWithoutStore`;
 * nothing is looked up here.
 */
import { View } from 'react-native';
import { MessagePanel } from '@/components/MessagePanel';
import { ChooseStorePanel } from '@/components/orderSetup/ChooseStorePanel';
import { screenNames } from '@/config/appConstants';
import { navigateToTab } from '@/hooks/rootNavigation';
import { useTranslation } from '@/i18n/translate';
import { qelproductdetail } from '@/styles/product';
import { useTheme } from '@/theme/ThemeProvider';
import { ProductTopBar } from './ProductTopBar';

/** Replaces the page if no restaurant is selected, or if the selected one does not have the product. */
export const NoProduct = ({ isWithoutStore }: { isWithoutStore: boolean }) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  // The top bar gets no props, so it shows the logo instead of a title, and its cart icon opens
  // the cart.
  return (
    <View style={qelproductdetail(theme).mainContainer}>
      <ProductTopBar />
      {isWithoutStore ? (
        <ChooseStorePanel />
      ) : (
        <MessagePanel
          iconName="tomato-splat"
          screen={screenNames.somethingWrong}
          title={t('accessiblityLabel.productUnavailable')}
          button={{ title: t('home.exploreMenu'), onPress: () => navigateToTab('menu') }}
        />
      )}
    </View>
  );
};
