/*
 * Invites guests to join, with two ways on: a sign-up sheet that local state opens over the page,
 * and a separate screen that explains the programme. Which screen explains it depends on a flag in
 * the store and on the brand of the app. The sheet is given the scan tab as the place to return
 * to.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { SignUpModal } from '@/components/account/SignUpModal';
import { Icon } from '@/components/Icon';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { checkAppBrandName } from '@/config/brand';
import { navigate } from '@/hooks/rootNavigation';
import { useAppSelector } from '@/hooks/store';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { scanStyles } from '@/styles/scan';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { SCREEN_NAME } from './contactUs';

/** Invites a guest to become a member and explains the programme. */
export const QELGuestScanLanding = () => {
  const { theme } = useTheme();
  const styles = scanStyles(theme);
  const { t } = useTranslation();
  // Closing the sheet resets this flag and nothing else. After a sign-up it is QELScan that acts:
  // once useIsMember turns true, it swaps this page for the member's one, and this state goes with
  // it.
  const [isSigningUp, setSigningUp] = useState(false);
  const isNewProgramme = useAppSelector(({ maintenanceReducer }) => maintenanceReducer.isLoyaltyFlag);
  const explain = () => {
    // The pomelin brand gets QELHowItWorks whatever the flag says; another brand gets it only with
    // the flag set. So doviks with the flag off opens QELRewardsProgram.
    navigate(isNewProgramme || checkAppBrandName('pomelin') ? 'QELHowItWorks' : 'QELRewardsProgram');
    analyticsClick(clickName('scan.howItWorks'), SCREEN_NAME);
  };
  return (
    <View style={[styles.body, styles.guest]}>
      <Icon name="scan-guest-image" width={200} height={96} />
      <View style={styles.forgotten}>
        <QELText
          style={styles.invitation}
          accessibilityRole="header"
          testID={tID('qelguestscanlanding/become-doviks-member')}
        >
          {t('scan.becomeDoviksMember')}
        </QELText>
        <QELText style={styles.explanation} testID={tID('qelguestscanlanding/sign-up-and-start-earning-rewards')}>
          {t('scan.SignUpAndStartEarningRewardsPointsWithEveryDoviksVisit')}
        </QELText>
      </View>
      <QELButton
        title={t('scan.signUpNow')}
        onPress={() => {
          setSigningUp(true);
          analyticsClick(clickName('scan.signUpNow'), SCREEN_NAME);
        }}
        containerStyle={styles.wide}
        testID={tID('qelguestscanlanding/sign-up-now')}
      />
      <QELButton
        kind="second"
        title={t('scan.howItWorks')}
        onPress={explain}
        containerStyle={styles.wide}
        testID={tID('qelguestscanlanding/how-it-works')}
      />
      <SignUpModal isVisible={isSigningUp} onClose={() => setSigningUp(false)} returnTo={{ tab: 'scan' }} />
    </View>
  );
};
