/*
 * Explains group orders to someone who is not signed in and offers two ways on: signing in or
 * creating an account. Both buttons pass the same return route, so either way ends at the page for
 * hosting. Each press is also reported to analytics under the name of this screen.
 */
import { View } from 'react-native';
import { FormPage } from '@/components/FormPage';
import { Icon } from '@/components/Icon';
import { QELText } from '@/components/QELText';
import { useNavigations } from '@/hooks/useNavigations';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick, analyticsSignUp } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { groupStyles } from '@/styles/group';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';

const SCREEN = 'Welcome';
/**
 * Without as const the route would have the type string instead of the literal 'QELHost', and
 * would no longer fit a parameter that accepts only known route names.
 */
const returnTo = { route: 'QELHost' } as const;

/** Tells a guest that only members can host a group order. After signing in they continue there. */
export const QELGroupOrderWelcome = () => {
  const { t } = useTranslation();
  const { theme } = useTheme();
  const styles = groupStyles(theme);
  const { backHandler, navigateTo } = useNavigations();
  // Each key serves twice: t turns it into the button's title, and clickName gets the key itself
  // for the report, not the translated text. The key must match the translations letter for
  // letter.
  const signIn = 'welcomeScreen.signIn';
  const signUp = 'welcomeScreen.creaetAccount';
  return (
    <FormPage
      title={t('groupOrder.headerTitle')}
      onBack={backHandler}
      testIDs={{ back: tID('qelsignin/back'), title: tID('qelgroupOrder/grouporder') }}
      button={{
        title: t(signIn),
        onPress: () => {
          navigateTo('QELSignIn', { returnTo });
          analyticsClick(clickName(signIn), SCREEN);
        },
        testID: 'qelwelcome/signin',
      }}
      secondButton={{
        title: t(signUp),
        kind: 'second',
        // Creating an account makes two reports, the sign-up with its origin before the navigation
        // and the click after it; signing in reports the click alone.
        onPress: () => {
          analyticsSignUp(clickName('groupOrder.welcome'));
          navigateTo('QELSignUp', { returnTo });
          analyticsClick(clickName(signUp), SCREEN);
        },
        testID: 'qelwelcome/createAnAccount',
      }}
    >
      <View style={styles.welcome}>
        <Icon name="invite-icon" width={160} height={160} fill={look(theme).sign} />
        <QELText style={styles.welcomeTitle} accessibilityRole="header" testID={tID('qelgroupOrder/welcomeText')}>
          {t('groupOrder.welcomeText')}
        </QELText>
        <QELText style={styles.centred} testID={tID('qelgroupOrder/subText')}>
          {t('groupOrder.subText')}
        </QELText>
      </View>
    </FormPage>
  );
};
