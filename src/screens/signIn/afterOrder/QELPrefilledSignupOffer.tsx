/*
 * Draws the banner that states how many points the order is worth, with an invitation and a note
 * on taxes below. The page supplies the number, and nothing is stored here. The brand selects the
 * background drawing and the set of test IDs, while the texts use the same keys for every brand.
 */
import { View } from 'react-native';
import { BackgroundDrawing } from '@/components/BackgroundDrawing';
import { Icon } from '@/components/Icon';
import { QELText } from '@/components/QELText';
import { checkAppBrandName } from '@/config/brand';
import { useTranslation } from '@/i18n/translate';
import { look } from '@/styles/look';
import { signupOfferStyles } from '@/styles/prefilledSignup';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';

/** The points that the order would earn. */
export const QELPrefilledSignupOffer = ({ earnedPoints }: { earnedPoints: number }) => {
  const { theme } = useTheme();
  const styles = signupOfferStyles(theme);
  const { t } = useTranslation();
  // True selects reward-contener-header with grillTestIDs; any other brand gets reward-container
  // with smoothieTestIDs.
  const isGrill = checkAppBrandName('doviks');
  const testIDs = isGrill ? grillTestIDs : smoothieTestIDs;
  // Shared by the left and right icons, so that the pair keeps the same size and colour.
  const rays = { width: 28, height: 43, fill: theme.colors.white };
  // The title, the number and the closing words form one accessible element, so a screen reader
  // announces them together as a heading. The number is rounded to a whole one: 12.4 shows 12, and
  // 179.5 shows 180. The edge is mere decoration in the page's colour and is hidden from screen
  // readers.
  return (
    <View style={styles.offer}>
      <BackgroundDrawing
        name={isGrill ? 'reward-contener-header' : 'reward-container'}
        testID="QELPrefilledSignupBackground"
      />
      <View accessible role="heading" style={styles.worth}>
        <QELText style={styles.earnUpTo} testID={testIDs.title}>
          {t('qelprefilledsignup.earnUpTo')}
        </QELText>
        <View style={styles.points}>
          <Icon name="reward-left-icon" {...rays} />
          <QELText style={styles.pts180} testID={testIDs.points}>
            {Math.round(earnedPoints)}
            <QELText style={styles.pts} testID={tID('rewardsCard/pts')}>
              {' '}
              {t('qelprefilledsignup.pts')}
            </QELText>
          </QELText>
          <Icon name="reward-right-icon" {...rays} />
        </View>
        <QELText style={styles.earnUpTo} testID={testIDs.fromOrder}>
          {t('qelprefilledsignup.fromOrder')}
        </QELText>
      </View>
      <QELText style={styles.joinRewards} testID={testIDs.invitation}>
        {t('qelprefilledsignup.joinDoviksReward')}
      </QELText>
      <QELText style={styles.taxesFee} testID={testIDs.taxes}>
        {t('qelprefilledsignup.taxesFee')}
      </QELText>
      <View aria-hidden style={styles.edge}>
        <Icon name="confirmation-rect-texture" fill={look(theme).page} />
      </View>
    </View>
  );
};

/**
 * Both sets have the same keys, so the component can read either without asking for the brand
 * again. A new text in the banner needs an entry in each.
 */
const grillTestIDs = {
  title: tID('qelprefilledsignup.earnUpTo'),
  points: tID('qelprefilledsignup/earnedPoints'),
  fromOrder: tID('qelprefilledsignup.fromOrder'),
  invitation: tID('qelprefilledsignup.joinDoviksReward'),
  taxes: tID('qelprefilledsignup.taxesFee'),
};
const smoothieTestIDs = {
  title: tID('rewardsCard/title'),
  points: tID('rewardsCard/earnedpts'),
  fromOrder: tID('rewardsCard/awayFrom'),
  invitation: tID('rewardsCard/productName'),
  taxes: tID('rewardsCard/productName'),
};
