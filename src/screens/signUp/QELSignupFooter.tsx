import { Pressable, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LightGrayTopTexture } from '@/art/textures';
import { BotCheckNotice } from '@/components/account/BotCheckNotice';
import { Icon } from '@/components/Icon';
import { QELText } from '@/components/QELText';
import { useNavigations } from '@/hooks/useNavigations';
import { useTranslation } from '@/i18n/translate';
import { IconDrawing } from '@/icons/IconDrawing';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { look } from '@/styles/look';
import { signUpFooterStyles } from '@/styles/signUp';
import { useTheme } from '@/theme/ThemeProvider';
import type { Place } from '@/types/routes';
import { tID } from '@/utils/testId';

const screenName = eventsConstants.screenName.signUp;

/** For whoever has an account already, and by whom the app is guarded. */
export const QELSignupFooter = ({ returnTo }: { returnTo?: Place }) => {
  const { theme } = useTheme();
  const styles = signUpFooterStyles(theme);
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const { navigateTo } = useNavigations();
  const signIn = () => {
    navigateTo('QELSignIn', { returnTo });
    analyticsClick(t('signUp.alreadyAccount'), screenName);
  };
  return (
    <View>
      <IconDrawing drawing={LightGrayTopTexture} fill={theme.footer.bgColor} style={styles.tornEdge} />
      <View style={[styles.band, { paddingBottom: bottom + 20 }]}>
        <Pressable
          role="link"
          onPress={signIn}
          style={({ pressed }) => [styles.signIn, pressed && styles.pressed]}
          testID={tID('qelsignupfooter/signupbtn')}
        >
          <QELText style={styles.signInText}>{t('signUp.alreadyAccount')}</QELText>
          <Icon name="chevron-right-small" width={12} height={12} fill={look(theme).ink} />
        </Pressable>
        <QELText style={styles.note}>
          {t('footer.alreadyAccountDesc')}
          <QELText style={styles.number}>{t('footer.contactNumber')}</QELText>
        </QELText>
        <BotCheckNotice screenName={screenName} />
      </View>
    </View>
  );
};
