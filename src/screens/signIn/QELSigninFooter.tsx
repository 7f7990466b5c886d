import { Pressable, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LightGrayTopTexture } from '@/art/textures';
import { BotCheckNotice } from '@/components/account/BotCheckNotice';
import { Icon } from '@/components/Icon';
import { QELText } from '@/components/QELText';
import { useTranslation } from '@/i18n/translate';
import { IconDrawing } from '@/icons/IconDrawing';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { look } from '@/styles/look';
import { qelsigninfooter } from '@/styles/signIn';
import { useTheme } from '@/theme/ThemeProvider';
import { checkAppBrandName } from '@/utils/brand';
import { tID } from '@/utils/testId';

/** The band at the end of the sign-in page: for whoever has no account, or cannot get into it. */
export const QELSigninFooter = ({ onSignUp }: { onSignUp?: () => void }) => {
  const { theme } = useTheme();
  const styles = qelsigninfooter(theme);
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const { signIn } = eventsConstants.screenName;
  const signUp = () => {
    analyticsClick(t('footer.noAccount'), signIn);
    onSignUp?.();
  };
  return (
    <View testID={tID('qelsiginfooter/maincontainer')}>
      {checkAppBrandName('doviks') && (
        <IconDrawing drawing={LightGrayTopTexture} fill={theme.footer.bgColor} style={styles.grayTopTexture} />
      )}
      <View style={[styles.viewContainer, { paddingBottom: bottom + 20 }]}>
        {onSignUp && (
          <Pressable
            role="link"
            onPress={signUp}
            style={({ pressed }) => [styles.signupLinkView, pressed && styles.pressed]}
            testID={tID('qelsiginfooter/signupbtn')}
          >
            <QELText style={styles.signupTextStyle}>{t('footer.noAccount')}</QELText>
            <Icon name="chevron-right-small" width={12} height={12} fill={look(theme).ink} />
          </Pressable>
        )}
        <QELText style={styles.text}>
          {t('footer.contactUsDesc')}
          <QELText style={styles.number} testID={tID('qelsigninfooter/contactNumber')}>
            {t('footer.contactNumber')}
          </QELText>
        </QELText>
        <BotCheckNotice screenName={signIn} />
      </View>
    </View>
  );
};
