/*
 * Shows a page with a back arrow and two buttons, all of which leave through the same backHandler.
 * The two buttons also report a click, each under its own name; neither passes any change to the
 * cart.
 */
import { View } from 'react-native';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { useNavigations } from '@/hooks/useNavigations';
import { useTranslation } from '@/i18n/translate';
import { clickName } from '@/services/clickNames';
import { cartstyles } from '@/styles/cart';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { reportClick } from './cartEvents';

/** A route that nothing leads to. Lines are changed on their product's page. */
export const EditCartItem = () => {
  const { theme } = useTheme();
  const styles = cartstyles(theme);
  const { t } = useTranslation();
  // Shared by the arrow and both buttons, so a change to it affects every way off this page.
  const { backHandler } = useNavigations();
  return (
    <View style={styles.viewContainer}>
      <QELTopNavigation
        leftIcon="arrow-left"
        onIconClick={backHandler}
        testIDs={{ back: tID('qellastpickup/backButton') }}
      />
      <View style={styles.editItem}>
        <QELText accessibilityRole="header" style={styles.titleStyle}>
          {t('cart.bowlFPO')}
        </QELText>
        {(['cart.updateItem', 'cart.cancel'] as const).map((text, index) => (
          <QELButton
            key={text}
            kind={index ? 'second' : 'main'}
            title={t(text)}
            onPress={() => {
              backHandler();
              // Receives the text key and not the translated title. The arrow above reports
              // nothing from here. In the list of two, index 0 gives the main style and index 1
              // the second style.
              reportClick(clickName(text));
            }}
            testID={t(text)}
          />
        ))}
      </View>
    </View>
  );
};
