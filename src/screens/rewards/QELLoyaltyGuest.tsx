/*
 * Presents the benefits of membership, with a sign-up button that stays below the scrolling text.
 * One list of benefits serves both brands and both programmes: the brand picks the icons, and
 * isBanked picks the set of test ids and the text of the first benefit. The only state is whether
 * the sign-up dialog is open, and the dialog gets the rewards tab as the place to return to.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { SignUpModal } from '@/components/account/SignUpModal';
import { Icon } from '@/components/Icon';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { checkAppBrandName } from '@/config/brand';
import { useTranslation } from '@/i18n/translate';
import { Gradient } from '@/platform/Gradient';
import { look } from '@/styles/look';
import { rewardsStyles } from '@/styles/rewards';
import { colorConstants } from '@/theme/palettes';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';

/** The benefits of membership. With `isBanked`, those of the other rewards programme, in `src/spare/banked`. */
export const QELLoyaltyGuest = ({ isBanked = false }) => {
  const { theme } = useTheme();
  const styles = rewardsStyles(theme);
  const { t } = useTranslation();
  // Has to be a six-digit hex colour, because the gradient above the button appends 00 to it for
  // the transparent end: '#ffffff' becomes '#ffffff00'. Both ends then have the same hue, and the
  // text fades into the page's own colour.
  const { page } = look(theme);
  const [isSigningUp, setSigningUp] = useState(false);
  // Chooses the drawing in the head and the position in each icons pair: 0 for this brand, 1 for
  // the other. A new benefit therefore needs two icons, even if they are the same, as for the
  // birthday reward.
  const isGrill = checkAppBrandName('doviks');
  // Both sets need the same members, as the markup below uses them without knowing which one it
  // has. That is why benefit is a function in both, though only one of them uses the title.
  const testIDs = isBanked ? bankedTestIDs : loyaltyTestIDs;
  // The order of the benefits matters. The text for isBanked replaces the one at index 0, so
  // another benefit put first would lose its own text there. The first row also goes without the
  // benefitBelow style that the later rows get.
  return (
    <>
      {/* nothing in it can be pressed: keys scroll it once it has the focus itself */}
      <ScrollView
        tabIndex={0}
        bounces={false}
        showsVerticalScrollIndicator={false}
        testID={tID('qelloyaltyguest/container')}
      >
        <View style={[styles.head, styles.guestHead]}>
          <View aria-hidden style={styles.headGround}>
            <Icon name="order-confirmation-texture" />
          </View>
          <QELText accessibilityRole="header" style={styles.welcome} testID={testIDs.title}>
            {t('Rewards.welcomeMessage')}
          </QELText>
          <QELText style={styles.text} testID={testIDs.welcome}>
            {t('Rewards.welcomeMessageText')}
          </QELText>
          <Icon name={isGrill ? 'buritto-icon' : 'juices-icon'} style={styles.welcomeDrawing} />
        </View>
        <View style={styles.benefits}>
          {benefits.map(({ title, text, icons }, index) => (
            <View key={title} style={[styles.benefit, index > 0 && styles.benefitBelow]}>
              <View style={styles.benefitMark}>
                <Icon
                  name={icons[isGrill ? 0 : 1]}
                  width={sizeOf(title)}
                  height={sizeOf(title)}
                  fill={colorConstants.white}
                />
              </View>
              <View style={styles.benefitTexts}>
                <QELText style={styles.benefitTitle} testID={testIDs.benefit(t(title))}>
                  {t(title)}
                </QELText>
                <QELText style={styles.benefitText} testID={testIDs.benefitText}>
                  {t(isBanked && index === 0 ? 'Rewards.earnMessage' : text)}
                </QELText>
              </View>
            </View>
          ))}
          <QELText style={styles.small} testID={tID('qelloyaltyguest/description')}>
            {t('Rewards.rewardsDescription')}
          </QELText>
        </View>
      </ScrollView>
      <View style={styles.foot}>
        <Gradient colors={[`${page}00`, page]} style={styles.overlay} />
        <QELButton
          title={t('Rewards.signUp')}
          onPress={() => setSigningUp(true)}
          testID={tID('qelloyaltyguest/signUp')}
        />
      </View>
      <SignUpModal isVisible={isSigningUp} onClose={() => setSigningUp(false)} returnTo={{ tab: 'rewards' }} />
    </>
  );
};

/** With the icons of the grill brand and of the smoothie brand. */
const benefits = [
  {
    title: 'Rewards.earnPoints',
    text: 'Rewards.loyaltyEarnMessage',
    icons: ['lock-outline', 'unlock-icon'],
  },
  { title: 'Rewards.getRewards', text: 'Rewards.rewardsMessage', icons: ['rewards', 'get-reward-icon'] },
  { title: 'Rewards.exclusivePerks', text: 'Rewards.perksMessage', icons: ['buritto-icon', 'smoothies-icon'] },
  {
    title: 'Rewards.birthdayReward',
    text: 'Rewards.birthdayMessage',
    icons: ['birthday-reward-icon', 'birthday-reward-icon'],
  },
] as const;

/** The perks have a drawing, the others an icon. */
const sizeOf = (title: string) => (title === 'Rewards.exclusivePerks' ? 44 : 28);

/**
 * Created once when the module loads, except for the benefit ids, which depend on the words on the
 * screen.
 */
const loyaltyTestIDs = {
  title: tID('qelloyaltyguest/title'),
  welcome: tID('qelloyaltyguest/welcome'),
  // Receives the translated title and not its key, so the id changes with the language and with
  // the wording.
  benefit: (title: string) => tID(`qelloyaltyguest/${title}`),
  benefitText: tID('qelloyaltyguest/message'),
};

const bankedTestIDs = {
  title: tID('QELRewardsGuest/title'),
  welcome: tID('QELRewardsGuest/welcome'),
  // Ignores the title, so all the benefits share one id and a test has to tell them apart by
  // position or text. TypeScript accepts the call with an argument because the other set's
  // function takes one.
  benefit: () => tID('qelrewardguest/title'),
  benefitText: tID('qelrewardguest/message'),
};
