import type { PropsWithChildren } from 'react';
import { Pressable, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LightGrayTopTexture } from '@/art/textures';
import { useTranslation } from '@/i18n/translate';
import { IconDrawing } from '@/icons/IconDrawing';
import { analyticsClick } from '@/services/analytics';
import { look } from '@/styles/look';
import { entranceFooterStyles } from '@/styles/signIn';
import { useTheme } from '@/theme/ThemeProvider';
import { checkAppBrandName } from '@/utils/brand';
import { tID } from '@/utils/testId';
import { Icon } from '../Icon';
import { QELText } from '../QELText';
import { BotCheckNotice } from './BotCheckNotice';

interface BandProps {
  /** Leads from signing in to signing up, or the other way round. */
  link?: { text: string; onPress: () => void; testID: string };
  /** In whose name a press is reported. */
  screenName: string;
}

interface Props extends BandProps {
  /** For whoever cannot get into their account, before the number to call. */
  help: string;
}

/** The band at the end of the pages on which somebody signs in or up. */
export const EntranceFooter = ({ help, ...props }: Props) => {
  const { theme } = useTheme();
  const styles = entranceFooterStyles(theme);
  const { t } = useTranslation();
  return (
    <EntranceBand {...props}>
      <QELText style={styles.text}>
        {help}
        <QELText style={styles.number} testID={tID('qelsigninfooter/contactNumber')}>
          {t('footer.contactNumber')}
        </QELText>
      </QELText>
      <BotCheckNotice screenName={props.screenName} />
    </EntranceBand>
  );
};

/** The same with other texts. */
export const EntranceBand = ({ link, screenName, children }: PropsWithChildren<BandProps>) => {
  const { theme } = useTheme();
  const styles = entranceFooterStyles(theme);
  const { bottom } = useSafeAreaInsets();
  const press = () => {
    link?.onPress();
    if (link) analyticsClick(link.text, screenName);
  };
  return (
    <View>
      {checkAppBrandName('doviks') && (
        <IconDrawing drawing={LightGrayTopTexture} fill={theme.footer.bgColor} style={styles.grayTopTexture} />
      )}
      <View style={[styles.viewContainer, { paddingBottom: bottom + 20 }]}>
        {link && (
          <Pressable
            role="link"
            onPress={press}
            style={({ pressed }) => [styles.linkView, pressed && styles.pressed]}
            testID={link.testID}
          >
            <QELText style={styles.linkText}>{link.text}</QELText>
            <Icon name="chevron-right-small" width={12} height={12} fill={look(theme).ink} />
          </Pressable>
        )}
        {children}
      </View>
    </View>
  );
};
