import { View } from 'react-native';
import { FormPage } from '@/components/account/FormPage';
import { Icon } from '@/components/Icon';
import { QELText } from '@/components/QELText';
import { useNavigations } from '@/hooks/useNavigations';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick, analyticsSignUp } from '@/services/analytics';
import { groupStyles } from '@/styles/group';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';

const SCREEN = 'Welcome';
const returnTo = { route: 'QELHost' } as const;

/** Tells a guest that only members can host a group order. After signing in they continue there. */
export const QELGroupOrderWelcome = () => {
  const { t } = useTranslation();
  const { theme } = useTheme();
  const styles = groupStyles(theme);
  const { backHandler, navigateTo } = useNavigations();
  const signIn = t('welcomeScreen.signIn');
  const signUp = t('welcomeScreen.creaetAccount');
  return (
    <FormPage
      title={t('groupOrder.headerTitle')}
      onBack={backHandler}
      button={{
        title: signIn,
        onPress: () => {
          navigateTo('QELSignIn', { returnTo });
          analyticsClick(signIn, SCREEN);
        },
        testID: 'qelwelcome/signin',
      }}
      otherWay={{
        title: signUp,
        kind: 'second',
        onPress: () => {
          analyticsSignUp(t('groupOrder.welcome'));
          navigateTo('QELSignUp', { returnTo });
          analyticsClick(signUp, SCREEN);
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
