/*
 * Renders a fixed explanation from two lists of rows, one about earning and one about redeeming,
 * with a sign-up banner as the page's foot. The lists hold icon names, text keys and test ids, and
 * Rows translates the keys while it draws a card. The banner keeps the state of the sign-up dialog
 * to itself. It also brings the bottom inset, because ProgrammePage leaves its own out when it
 * gets a foot.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { SignUpModal } from '@/components/account/SignUpModal';
import { BottomInset } from '@/components/BottomInset';
import { Icon } from '@/components/Icon';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { type TextKey, useTranslation } from '@/i18n/translate';
import type { IconName } from '@/icons/iconName';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { programmeStyles } from '@/styles/programme';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { ProgrammePage } from './ProgrammePage';

/**
 * One line of a card. Rows uses the title's text key as the React key, so a title may occur only
 * once in a list.
 */
interface Row {
  icon: IconName;
  title: TextKey;
  /**
   * Also decides how the title looks: without a description the title is the whole text of the row
   * and gets the ordinary text style instead of the title style.
   */
  description?: TextKey;
  /**
   * A row with a description should set both ids, since the second one goes to the description's
   * own text element.
   */
  testIDs: { title: string; description?: string };
}

/**
 * Holds text keys and not translated words, because a constant is created once, when the module
 * loads. The words are looked up on each render and can so follow the language.
 */
const earning: readonly Row[] = [
  {
    icon: 'brandoffer-medium',
    title: 'scan.earning_buttet1',
    testIDs: { title: tID('qelrewardsearningeasy/earning_buttet1') },
  },
  {
    icon: 'rewards-medium',
    title: 'scan.earning_buttet2',
    testIDs: { title: tID('qelrewardsearningeasy/earning_buttet2') },
  },
  {
    icon: 'checkmark-medium',
    title: 'scan.earning_buttet3',
    testIDs: { title: tID('qelrewardsearningeasy/earning_buttet3') },
  },
];
/**
 * Each of these rows has a description, so in contrast to the earning rows their titles get the
 * title style with the smaller explanation below.
 */
const redeeming: readonly Row[] = [
  {
    icon: 'location-medium',
    title: 'scan.howToRedeem_inRestaurant',
    description: 'scan.howToRedeem_inRestaurant_desc',
    testIDs: {
      title: tID('qelrewardshowtoredeem/inrestaurant'),
      description: tID('qelrewardshowtoredeem/inrestaurantdesc'),
    },
  },
  {
    icon: 'cart-medium',
    title: 'scan.howToRedeem_online',
    description: 'scan.howToRedeem_online_desc',
    testIDs: { title: tID('qelrewardshowtoredeem/online'), description: tID('qelrewardshowtoredeem/onlinedesc') },
  },
];

/** Explains the programme in which points become dollars to guests. */
export const QELRewardsProgram = () => {
  const { t } = useTranslation();
  return (
    <ProgrammePage
      title={t('scan.rewardsProgramTitle')}
      testIDs={{ back: tID('qelrewardsearningeasy/back'), title: tID('qelrewardsearningeasy/title') }}
      foot={<QELRewardsBlackTexture />}
    >
      <Rows
        heading="scan.earningHeader"
        rows={earning}
        testIDs={{ title: tID('qelrewardsearningeasy/earningheader') }}
      />
      <Rows
        heading="scan.howToRedeemHeader"
        rows={redeeming}
        testIDs={{ title: tID('qelrewardshowtoredeem/howtotedeemheader') }}
      />
    </ProgrammePage>
  );
};

interface RowsProps {
  heading: TextKey;
  rows: readonly Row[];
  testIDs: { title: string };
}

/**
 * Draws one card: a translated heading and then the rows in the order of the list. The row's test
 * ids are renamed to textIDs, because the card has its own testIDs for the heading.
 */
const Rows = ({ heading, rows, testIDs }: RowsProps) => {
  const { theme } = useTheme();
  const styles = programmeStyles(theme);
  const { t } = useTranslation();
  return (
    <View style={styles.card}>
      <QELText style={styles.heading} accessibilityRole="header" testID={testIDs.title}>
        {t(heading)}
      </QELText>
      {rows.map(({ icon, title, description, testIDs: textIDs }) => (
        <View key={title} style={styles.row}>
          <Icon name={icon} width={28} height={28} />
          <View style={styles.rowTexts}>
            <QELText style={description ? styles.rowTitle : styles.text} testID={textIDs.title}>
              {t(title)}
            </QELText>
            {description && (
              <QELText style={styles.text} testID={textIDs.description}>
                {t(description)}
              </QELText>
            )}
          </View>
        </View>
      ))}
    </View>
  );
};

const QELRewardsBlackTexture = () => {
  const { theme } = useTheme();
  const styles = programmeStyles(theme);
  const { t } = useTranslation();
  // Kept in the banner and not in the page, so opening or closing the dialog doesn't render the
  // two cards again.
  const [isSigningUp, setSigningUp] = useState(false);
  // Opens the dialog and reports the press under the rewards screen's name. The reported name is
  // derived from the same text key as the button's title, so a new key has to be changed in both
  // places.
  const signUp = () => {
    setSigningUp(true);
    analyticsClick(clickName('scan.signupNow'), eventsConstants.screenName.rewards);
  };
  // The dialog stays mounted and is shown through isVisible. Its returnTo names the scan tab,
  // whereas the guest page of the rewards tab passes its own tab.
  return (
    <View style={styles.banner}>
      <QELText style={styles.bannerText} testID={tID('qelrewardsblacktexture/header')}>
        {t('scan.iamReadyHeader')}
      </QELText>
      <QELButton
        title={t('scan.signupNow')}
        onPress={signUp}
        containerStyle={styles.bannerButton}
        testID={tID('qelrewardsblacktexture/sign-up-now')}
      />
      <BottomInset />
      <SignUpModal isVisible={isSigningUp} onClose={() => setSigningUp(false)} returnTo={{ tab: 'scan' }} />
    </View>
  );
};
