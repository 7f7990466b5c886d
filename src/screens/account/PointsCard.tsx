/*
 * Shows a greeting, the member's balance and a link to the rewards tab, inside a frame with a
 * drawing that depends on the brand. The balance comes from the points hook, and the brand and the
 * loyalty flag decide whether it is read as dollars or as points. An undefined balance means that
 * it is still loading, or, after a failed load, that it is unavailable. Zero or less gives a text
 * without a number.
 */
import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { taco } from '@/art/pantry';
import { shadow } from '@/art/strokes';
import { BackgroundDrawing } from '@/components/BackgroundDrawing';
import { Icon } from '@/components/Icon';
import { QELShimmerPlaceholder } from '@/components/QELShimmerPlaceholder';
import { QELText } from '@/components/QELText';
import { checkAppBrandName } from '@/config/brand';
import { navigateToTab } from '@/hooks/rootNavigation';
import { useAppSelector } from '@/hooks/store';
import { usePointsBalance } from '@/hooks/usePointsBalance';
import { useTranslation } from '@/i18n/translate';
import type { Drawing } from '@/icons/drawing';
import { IconDrawing } from '@/icons/IconDrawing';
import { StatusTabDrinkIcon as drink } from '@/icons/scenes';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { pointsCardStyles } from '@/styles/accountMenu';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';

/** Greets the member with their points and leads to the rewards. */
export const PointsCard = () => {
  const { theme } = useTheme();
  const styles = pointsCardStyles(theme);
  const { t } = useTranslation();
  const { available, banked, hasFailed } = usePointsBalance();
  // The fallbacks cover missing user details as well as missing names, so the word "undefined"
  // never ends up in the greeting.
  const { first_name = '', last_name = '' } = useAppSelector(({ cartReducer }) => cartReducer.user.userDetails) ?? {};
  const isNewProgramme = useAppSelector(({ maintenanceReducer }) => maintenanceReducer.isLoyaltyFlag);
  // Missing banked rewards count as 0, which makes the card use points below.
  const dollars = banked?.available ?? 0;
  // the grill brand's old programme turns points into dollars
  const inDollars = checkAppBrandName('doviks') && !isNewProgramme && dollars > 0;
  // In the doviks brand's old programme, 5 banked dollars give a balance of 5, shown as "$5". With
  // 0 dollars and 640 points the balance is 640, shown without a sign. In the new programme, and
  // in other brands, it is the points even if there are dollars.
  const balance = inDollars ? dollars : available;

  const openRewards = () => {
    navigateToTab('rewards');
    analyticsClick(clickName('rewardsCard.goToRewards'), eventsConstants.screenName.hamberger);
  };

  // A failed load matters only when there is nothing to show; a balance that is already known
  // stays on the card.
  if (hasFailed && balance === undefined)
    return (
      <Frame testID={tID('qelrewardcard/hamburgerReward')}>
        <QELText style={styles.text} testID={tID('qelnobankedrewards/nobankedrewards')}>
          {t('loyaltyRewardsPage.rewardsPointsUnavailable')}
        </QELText>
      </Frame>
    );
  // An undefined balance is not empty. While loading, the member therefore sees the congratulation
  // with a placeholder for the number, and not the text for having no rewards.
  const isEmpty = balance !== undefined && balance <= 0;
  // Trimming removes the space left by a missing name: "Ann" without a last name would otherwise
  // become "Ann " and put a gap before the comma.
  const name = `${first_name} ${last_name}`.trim();
  // The dollar sign and the unit both follow inDollars and have to change together. The empty card
  // greets by first name only and leaves out the number, but keeps the link to the rewards.
  return (
    <Frame testID={tID(isEmpty ? 'qelrewardcard/NoBankedRewards' : 'qelrewardcard/hamburgerReward')}>
      <QELText quantum style={styles.name} testID={tID('rewardsCard/name')}>
        {isEmpty
          ? `${t('rewardsCard.noBankedRewards')}${first_name}`
          : `${t('rewardsCard.congrats')} ${name}${t('rewardsCard.comma')}`.trim()}
      </QELText>
      <QELText style={styles.text} testID={tID(isEmpty ? 'qelnobankedrewards/scoreepicorder' : 'rewardsCard/youhave')}>
        {t(isEmpty ? 'rewardsCard.scoreEpicOrder' : 'rewardsCard.youHave').trim()}
      </QELText>
      {balance === undefined && <QELShimmerPlaceholder shimmerStyle={styles.numberPlaceholder} />}
      {balance !== undefined && !isEmpty && (
        <View style={styles.balance}>
          <QELText style={styles.number} testID={tID('rewardsCard/earnedpts')}>
            {inDollars ? `$${balance}` : balance}
          </QELText>
          <QELText style={styles.unit} testID={tID('rewardsCard/bankedRewards')}>
            {t(inDollars ? 'rewardsCard.bankedRewards' : 'rewardsCard.pts')}
          </QELText>
        </View>
      )}
      <Pressable
        role="button"
        onPress={openRewards}
        style={({ pressed }) => [styles.link, pressed && styles.pressed]}
        testID={tID('rewardsCard/goToRewards')}
      >
        <QELText style={styles.linkText}>
          {t(isNewProgramme ? 'rewardsCard.viewAllRewards' : 'rewardsCard.goToRewards')}
        </QELText>
        <Icon name="chevron-right-small" width={12} height={12} fill={look(theme).ink} />
      </Pressable>
    </Frame>
  );
};

/**
 * Shared by the normal card and the error text, so both have the same background and drawing. The
 * test id is passed in because it tells the card's states apart.
 */
const Frame = ({ children, testID }: { children: ReactNode; testID: string }) => {
  const { theme } = useTheme();
  const styles = pointsCardStyles(theme);
  return (
    <View style={styles.card} testID={testID}>
      <BackgroundDrawing name="reward-container" />
      <View style={styles.texts}>{children}</View>
      <View>
        <IconDrawing drawing={checkAppBrandName('doviks') ? meal : drink} width={84} height={84} />
      </View>
    </View>
  );
};

/**
 * The shadow is listed ahead of the taco's shapes. The constant may stand below Frame because it
 * is read only when Frame renders, after the module has loaded.
 */
const meal: Drawing = { box: '-60 -66 120 120', shapes: [shadow(0, 36, 48), ...taco] };
