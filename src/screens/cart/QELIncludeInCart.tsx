/*
 * Lists switches for straws, utensils and a bag, and writes each press straight to the cart in the
 * store. A row depends on the menu: it appears if the matching utensil is listed there and
 * available. Straws have a component of their own because they also need a number.
 */
import { View } from 'react-native';
import { QELText } from '@/components/QELText';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useMenu } from '@/hooks/useMenu';
import { useTranslation } from '@/i18n/translate';
import { setIncludeBags, setIncludeUtensils } from '@/store/cart/slice';
import { findUtensil, type Utensil } from '@/store/menu/products';
import { qelincludeincartstyle } from '@/styles/cart';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { QELIncludeStraws } from './QELIncludeStraws';
import { UtensilRow } from './UtensilRow';

/** The utensils. */
export const QELIncludeInCart = () => {
  const { theme } = useTheme();
  const styles = qelincludeincartstyle(theme);
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { menu } = useMenu();
  // isSmoothie is a list here, in spite of its name. The straws row shows while the list has
  // entries, or while straws are still switched on, so that a user who chose them can switch them
  // off after the last entry has gone.
  const { isSmoothie, isIncludeStraws, isIncludeUtensils, isIncludeBags } = useAppSelector(
    (state) => state.cartReducer,
  );
  // Gives undefined if the menu does not list the utensil, for instance before it has loaded. The
  // row is then hidden just like that of an unavailable one.
  const isAvailable = (name: Utensil) => findUtensil(menu, name)?.isAvailable;
  return (
    <View style={styles.container}>
      {(isSmoothie.length > 0 || isIncludeStraws) && isAvailable('Straw') && <QELIncludeStraws />}
      {isAvailable('Spoon') && (
        <UtensilRow
          label={t('additionalIncludeInCart.includeUtensils')}
          isIncluded={isIncludeUtensils}
          onChange={(isWanted) => dispatch(setIncludeUtensils(isWanted))}
          testID={tID('qelincludeincart/includeUtensils-toggel')}
          testIDs={{ label: tID('qelincludeincart/include-utensils') }}
        />
      )}
      {isAvailable('Bag') && (
        <UtensilRow
          label={t('additionalIncludeInCart.includeABag')}
          isIncluded={isIncludeBags}
          onChange={(isWanted) => dispatch(setIncludeBags(isWanted))}
          testID={tID('qelincludeincart/includeABag-toggel')}
          testIDs={{ label: tID('qelincludeincart/include-bag') }}
        />
      )}
      <QELText style={styles.additionalInfoText} testID={tID('qelincludeincart/help-text')}>
        {t('additionalIncludeInCart.helpText')}
      </QELText>
    </View>
  );
};
