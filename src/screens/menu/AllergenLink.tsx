/*
 * Shows a link to the allergen filter in one brand and, in whichever brand, loads a signed-in
 * user's allergens when the store holds none. The loading hook runs before the brand check, so it
 * also works where the link renders nothing.
 */
import { useEffect } from 'react';
import { Pressable } from 'react-native';
import { Icon } from '@/components/Icon';
import { QELText } from '@/components/QELText';
import { checkAppBrandName } from '@/config/brand';
import { useAppSelector } from '@/hooks/store';
import { useNavigations } from '@/hooks/useNavigations';
import { useUser } from '@/hooks/useUser';
import { useVisitNumber } from '@/hooks/useVisitNumber';
import { useTranslation } from '@/i18n/translate';
import { qelmenusearchstyle } from '@/styles/menu';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';

/** Opens the allergen filter, which the grill brand does not have. */
export const AllergenLink = () => {
  const { theme } = useTheme();
  const styles = qelmenusearchstyle(theme);
  const { t } = useTranslation();
  const { navigateTo } = useNavigations();
  useMissingAllergens();
  if (!checkAppBrandName('pomelin')) return null;
  return (
    <Pressable
      role="link"
      onPress={() => navigateTo('QELAllergens', { isFromMenu: true })}
      style={({ pressed }) => [styles.allergnesButton, pressed && styles.pressed]}
      testID={tID('qelsiginfooter/chevron-right')}
    >
      <QELText style={styles.showAllergensText}>{t('allergens.showAllergens')}</QELText>
      <Icon name="chevron-right-small" width={12} height={12} />
    </Pressable>
  );
};

/** Loads the member's allergens again with each visit, in case that failed at the sign-in. */
const useMissingAllergens = () => {
  const { loadMenuAllergenFilter } = useUser();
  const visit = useVisitNumber();
  // A token with an empty list counts as missing, so somebody who avoids nothing also loads again
  // with each new visit number. Without a token nothing is requested.
  const isMissing = useAppSelector(({ cartReducer }) => !!cartReducer.user.token && !cartReducer.allergens.length);
  useEffect(() => {
    // A visit number of 0 loads nothing. Once allergens arrive, isMissing turns false and the
    // effect has nothing left to do.
    if (visit && isMissing) void loadMenuAllergenFilter();
  }, [visit, isMissing, loadMenuAllergenFilter]);
};
