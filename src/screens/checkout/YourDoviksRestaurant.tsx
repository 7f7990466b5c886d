/*
 * Shows the name and address of the store selected in the cart under a heading. The store is read
 * from the cart state through a selector, so the section takes no props and follows a change of
 * store by itself.
 */
import { View } from 'react-native';
import { QELText } from '@/components/QELText';
import { StoreAddress } from '@/components/stores/StoreAddress';
import { useAppSelector } from '@/hooks/store';
import { useTranslation } from '@/i18n/translate';
import { qelcheckoutstyle } from '@/styles/checkout';
import { useTheme } from '@/theme/ThemeProvider';
import { getSelectedStore } from '@/utils/storeSelection';
import { tID } from '@/utils/testId';

const testIDs = { address: tID('checkout/address'), city: tID('checkout/city'), distance: tID('checkout/distance') };

/** The restaurant that prepares a delivery. */
export const YourDoviksRestaurant = () => {
  const { theme } = useTheme();
  const styles = qelcheckoutstyle(theme);
  const { t } = useTranslation();
  const store = useAppSelector(({ cartReducer }) => getSelectedStore(cartReducer));
  // Without a selected store the whole section is left out, heading included. This return has to
  // stay below the hooks, since React needs them in the same order at each render.
  if (!store) return null;
  return (
    <View style={styles.section}>
      <QELText accessibilityRole="header" style={styles.title} testID={tID('checkout/yourRestarant')}>
        {t('orderinfooverlay.yourRestarant')}
      </QELText>
      <View>
        <QELText style={styles.restaurant} testID={tID('checkout/locationName')}>
          {store.locationName}
        </QELText>
        <StoreAddress store={store} testIDs={testIDs} />
      </View>
    </View>
  );
};
