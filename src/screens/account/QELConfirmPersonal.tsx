/*
 * Offers two ways out to a user whose account lacks details: the footer button opens
 * QELPersonalInfo with isPatchRequired, and going back signs the user out. The arrow in the header
 * and the device's back button share the leave callback, so both end in the same state. returnTo
 * is not used here, just handed on to the details form.
 */
import { type RouteProp, useFocusEffect, useRoute } from '@react-navigation/native';
import { useCallback } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BrandPicture } from '@/components/BrandPicture';
import { Footer } from '@/components/Footer';
import { HeaderIcon } from '@/components/HeaderIcon';
import { MessagePanel } from '@/components/MessagePanel';
import { QELButton } from '@/components/QELButton';
import { screenNames } from '@/config/appConstants';
import { checkAppBrandName } from '@/config/brand';
import { replaceOpenScreens } from '@/hooks/rootNavigation';
import { useNavigations } from '@/hooks/useNavigations';
import { useUser } from '@/hooks/useUser';
import { useTranslation } from '@/i18n/translate';
import { onBackButton } from '@/platform/backButton';
import { accountStyles } from '@/styles/account';
import { useTheme } from '@/theme/ThemeProvider';
import type { RouteParams } from '@/types/routes';
import { tID } from '@/utils/testId';

/** Tells a user who has just signed in that their account lacks details. Without them no session starts. */
export const QELConfirmPersonal = () => {
  const { returnTo } = useRoute<RouteProp<RouteParams, 'QELConfirmPersonal'>>().params ?? {};
  const { theme } = useTheme();
  const styles = accountStyles(theme);
  const { t } = useTranslation();
  const { top } = useSafeAreaInsets();
  const { signOutThunk: signOut } = useUser();
  const { navigateTo, navigation } = useNavigations();

  // Starts the sign-out and moves on without waiting for it. useCallback keeps the function the
  // same while signOut and navigation are, so the focus effect below is not set up anew on each
  // render.
  const leave = useCallback(() => {
    void signOut();
    // return to what they were doing, as a guest
    if (navigation.canGoBack()) navigation.goBack();
    else replaceOpenScreens({ route: 'QELWelcome' });
    // Marks the press as handled, in the manner of React Native's BackHandler, so that no default
    // step follows this one.
    return true;
  }, [signOut, navigation]);
  // Bound to focus, not to mounting: the page stays mounted below QELPersonalInfo, and a back
  // press there must not sign the user out.
  useFocusEffect(useCallback(() => onBackButton(leave), [leave]));

  return (
    <View style={styles.page} testID={tID('missing-personal-info-screen')}>
      {checkAppBrandName('doviks') && (
        <View style={styles.top}>
          <BrandPicture />
        </View>
      )}
      <View style={[styles.backButton, { marginTop: top + 4 }]}>
        <HeaderIcon name="arrow-left" onPress={leave} />
      </View>
      <MessagePanel
        iconName="missing-icon"
        screen={screenNames.missingPersonalInfo}
        title={t('missingDetail.title')}
        message={t('missingDetail.message')}
      />
      <Footer>
        <QELButton
          title={t('missingDetail.button')}
          onPress={() => navigateTo('QELPersonalInfo', { isPatchRequired: true, returnTo })}
          testID={tID('qelconfirmpersonal/update-button')}
        />
      </Footer>
    </View>
  );
};
