/*
 * Draws the band with a texture, a link to another page and content below the link.
 * SignInAndSignUpFooter joins the two other components: SignInFooterFrame draws the texture and
 * the link and receives SignInHelp as its children. The frame is exported separately because the
 * sign-up page after an order fills it with other content. One screen name serves both the link's
 * click event and the bot check notice.
 */
import type { PropsWithChildren } from 'react';
import { Pressable, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LightGrayTopTexture } from '@/art/textures';
import { Icon } from '@/components/Icon';
import { QELText } from '@/components/QELText';
import { type TextKey, useTranslation } from '@/i18n/translate';
import { IconDrawing } from '@/icons/IconDrawing';
import { analyticsClick } from '@/services/analytics';
import { type ClickKey, clickName } from '@/services/clickNames';
import { look } from '@/styles/look';
import { signInFooterStyles } from '@/styles/signIn';
import { useTheme } from '@/theme/ThemeProvider';
import { BotCheckNotice } from './BotCheckNotice';

interface BandProps {
  /** Leads to the other page: from signing in to signing up, and back. */
  link: { text: ClickKey; onPress: () => void };
  /** The screen name for analytics. */
  screenName: string;
  testID?: string;
  /**
   * SignInAndSignUpFooter combines this type with HelpProps, so a single object carries the test
   * IDs of both parts.
   */
  testIDs?: { link?: string };
}

interface HelpProps {
  /** Precedes the phone number. */
  help: TextKey;
  /** The screen name for analytics. */
  screenName: string;
  /**
   * The whole object is also handed on to BotCheckNotice.
   */
  testIDs?: { help?: string; phone?: string; botCheck?: string; privacy?: string; terms?: string };
}

/** The band at the end of the sign-in and sign-up pages. */
export const SignInAndSignUpFooter = ({ help, ...band }: BandProps & HelpProps) => (
  <SignInFooterFrame {...band}>
    <SignInHelp help={help} screenName={band.screenName} testIDs={band.testIDs} />
  </SignInFooterFrame>
);

/** The band's content: the phone number and the notice about the bot check. */
export const SignInHelp = ({ help, screenName, testIDs }: HelpProps) => {
  const { theme } = useTheme();
  const styles = signInFooterStyles(theme);
  const { t } = useTranslation();
  // The phone number is nested in the help text, so both flow as one paragraph while the number
  // keeps its own style and test ID.
  return (
    <>
      <QELText style={styles.help} testID={testIDs?.help}>
        {t(help)}
        <QELText style={styles.number} testID={testIDs?.phone}>
          {t('footer.contactNumber')}
        </QELText>
      </QELText>
      <BotCheckNotice screenName={screenName} testID={testIDs?.botCheck} testIDs={testIDs} />
    </>
  );
};

/** The band alone, for other content. */
export const SignInFooterFrame = ({ link, screenName, children, testID, testIDs }: PropsWithChildren<BandProps>) => {
  const { theme } = useTheme();
  const styles = signInFooterStyles(theme);
  const { t } = useTranslation();
  // Added to the fixed padding of 20 to keep the content clear of the system's area at the lower
  // edge: an inset of 34 gives 54, and 0 gives 20.
  const { bottom } = useSafeAreaInsets();
  return (
    <View testID={testID}>
      <IconDrawing drawing={LightGrayTopTexture} fill={theme.footer.bgColor} style={styles.grayTopTexture} />
      <View style={[styles.viewContainer, { paddingBottom: bottom + 20 }]}>
        <Pressable
          role="link"
          onPress={() => {
            // Reported before the action, which may leave the page. The same key names the click
            // and, through t, labels the link.
            analyticsClick(clickName(link.text), screenName);
            link.onPress();
          }}
          style={({ pressed }) => [styles.link, pressed && styles.pressed]}
          testID={testIDs?.link}
        >
          <QELText style={styles.linkText}>{t(link.text)}</QELText>
          <Icon name="chevron-right-small" width={12} height={12} fill={look(theme).ink} />
        </Pressable>
        {children}
      </View>
    </View>
  );
};
