import { type RouteProp, useFocusEffect, useRoute } from '@react-navigation/native';
import { useCallback } from 'react';
import { View } from 'react-native';
import { Footer } from '@/components/Footer';
import { QELButton } from '@/components/QELButton';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { StatePanel } from '@/components/StatePanel';
import { screenNames } from '@/config/appConstants';
import { startOver } from '@/hooks/rootNavigation';
import { useAppDispatch } from '@/hooks/store';
import { useNavigations } from '@/hooks/useNavigations';
import { useTranslation } from '@/i18n/translate';
import { onBackButton } from '@/platform/backButton';
import { onLogin } from '@/store/cart/slice';
import { accountStyles } from '@/styles/account';
import { useTheme } from '@/theme/ThemeProvider';
import type { RouteParams } from '@/types/routes';
import { tID } from '@/utils/testId';

/** Tells whoever has come into an account that it lacks details, without which no session begins. */
export const QELConfirmPersonal = () => {
  const { returnTo } = useRoute<RouteProp<RouteParams, 'QELConfirmPersonal'>>().params ?? {};
  const { theme } = useTheme();
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { navigateTo } = useNavigations();

  const leave = useCallback(() => {
    // all that is in the app is still the guest's, who keeps it
    dispatch(onLogin({}));
    startOver({ route: 'QELWelcome' });
    return true;
  }, [dispatch]);
  useFocusEffect(useCallback(() => onBackButton(leave), [leave]));

  return (
    <View style={accountStyles(theme).page} testID={tID('missing-personal-info-screen')}>
      <QELTopNavigation logo leftIcon="arrow-left" onIconClick={leave} />
      <StatePanel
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
