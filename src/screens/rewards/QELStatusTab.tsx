/*
 * Shows how far the member is towards gold status, or towards keeping it, then a line of text for
 * that stage and a button to the explanation. The membership and points from `usePointsBalance` go
 * through `goldProgressOf`; its `stage` picks the icon, texts and lettering from `stages`, and the
 * numbers go to `Progress` for the badge, the bar and the counts. Until both parts of the balance
 * are there, the head holds a shimmer or a retry notice, while the button below stays in place.
 */
import { View } from 'react-native';
import * as lettering from '@/art/lettering';
import { DiamondBG } from '@/art/loyalty';
import { Icon } from '@/components/Icon';
import { QELButton } from '@/components/QELButton';
import { QELShimmerPlaceholder } from '@/components/QELShimmerPlaceholder';
import { QELText } from '@/components/QELText';
import { checkAppBrandName } from '@/config/brand';
import { useNavigations } from '@/hooks/useNavigations';
import { usePointsBalance } from '@/hooks/usePointsBalance';
import { useTranslation } from '@/i18n/translate';
import { IconDrawing } from '@/icons/IconDrawing';
import { look } from '@/styles/look';
import { rewardsStyles } from '@/styles/rewards';
import { colorConstants } from '@/theme/palettes';
import { useTheme } from '@/theme/ThemeProvider';
import { formatPoints } from '@/utils/money';
import { tID } from '@/utils/testId';
import { goldProgressOf } from './goldProgress';
import { NotAvailable } from './NotAvailable';
import { QELProgressBar } from './QELProgressBar';
import { RewardsPage } from './RewardsPage';

/** The member's progress towards gold status, or towards keeping it. */
export const QELStatusTab = () => {
  const { theme } = useTheme();
  const styles = rewardsStyles(theme);
  const { t } = useTranslation();
  const { navigateTo } = useNavigations();
  const { membership, points, hasFailed, reload } = usePointsBalance();
  // Stays undefined until both parts are known, since the goal comes from the membership and the
  // progress from the points.
  const status = membership && points && goldProgressOf({ membership, points });
  // The stage is an index into `stages`, so `goldProgressOf` fixes the order there: 0 below half
  // of the goal, 1 from half on, 2 for gold with enough points to keep it, 3 for gold with points
  // still missing. The fallback to 0 is never seen, as whatever uses `stage` below checks `status`
  // first.
  const stage = stages[status?.stage ?? 0];
  const isGrill = checkAppBrandName('doviks');
  // Shown only without a status, so a failed reload does not replace the progress as long as
  // membership and points are still held.
  const placeholder = hasFailed ? (
    <NotAvailable text={t('loyaltyRewardsPage.rewardsPointsUnavailable')} onTryAgain={() => void reload()} />
  ) : (
    <QELShimmerPlaceholder shimmerStyle={[styles.linePlaceholder, styles.rankCard]} />
  );
  return (
    <RewardsPage
      testID={tID('qelloyalty/status-tab')}
      head={
        status && stage ? (
          <>
            <View>
              {status.isGold && isGrill && <IconDrawing drawing={DiamondBG} style={styles.sparkles} />}
              <Icon name={stage.icon} width={160} height={160} />
            </View>
            <QELText style={styles.line} testID={tID('qelstatustab/title')}>
              {t(stage.title)}
            </QELText>
            {isGrill ? (
              <IconDrawing drawing={stage.drawing} accessibilityLabel={t(stage.rank)} />
            ) : (
              <QELText accessibilityRole="header" style={styles.rank}>
                {t(stage.rank)}
              </QELText>
            )}
            <Progress {...status} />
          </>
        ) : (
          placeholder
        )
      }
    >
      {status && stage && (
        <View style={styles.status}>
          <Icon
            name="gift-icon"
            width={28}
            height={28}
            fill={status.isGold ? colorConstants.quaternary : isGrill ? colorConstants.secondary : look(theme).accent}
          />
          <QELText style={[styles.text, styles.onBody]} testID={tID('qelstatustab/loyalyt-description')}>
            {t(stage.text)}
          </QELText>
        </View>
      )}
      <View style={styles.learn}>
        <QELText
          accessibilityRole="header"
          style={[styles.learnTitle, styles.onBody]}
          testID={tID('qelstatustab/howItWorks')}
        >
          {t('loyaltyStatus.howItWorks')}
        </QELText>
        <QELButton
          kind="second"
          title={t('loyaltyStatus.learnMore')}
          onPress={() => navigateTo('QELHowItWorks')}
          containerStyle={styles.lightPill}
          titleStyle={styles.lightPillText}
          testID={tID('qelstatustab/learnMore')}
        />
      </View>
    </RewardsPage>
  );
};

/**
 * With 599 points reached of a goal of 1200, the bar stands at about 49.9 percent and 601 are
 * missing. A term of 1300 arrives here as `reached` 1200, because `goldProgressOf` caps it at the
 * goal, so the bar stops at 100 percent and the text changes to the congratulation.
 */
const Progress = ({ isGold, goal, missing, reached }: ReturnType<typeof goldProgressOf>) => {
  const { theme } = useTheme();
  const styles = rewardsStyles(theme);
  const { t } = useTranslation();
  // Used only while points are missing: a gold member needs them to keep the status, others to
  // reach it. With nothing missing, both get the same congratulation and test ID, though the badge
  // still follows `isGold`.
  const goalText = isGold ? 'loyaltyStatus.pointsToBeGold' : 'loyaltyStatus.pointsToGold';
  const goalTestID = isGold ? 'qelstatustab/pointsToBeGold' : 'qelstatustab/points-to-gold';
  return (
    <View style={styles.rankCard}>
      <View style={[styles.badge, isGold && styles.gold]}>
        <QELText
          style={[styles.badgeText, isGold && styles.goldText]}
          testID={tID(isGold ? 'qelstatustab/goldMember' : 'qelstatustab/rewardMember')}
        >
          {t(isGold ? 'loyaltyStatus.goldMember' : 'loyaltyStatus.rewardMember')}
        </QELText>
      </View>
      <QELProgressBar barPercentage={(reached / goal) * 100} />
      <View style={styles.ends}>
        <QELText style={styles.goal} testID={tID(missing ? goalTestID : 'qelstatustab/congratsGold')}>
          {missing ? t(goalText, { points: formatPoints(missing) }) : t('loyaltyStatus.congratsGold')}
        </QELText>
        <QELText style={styles.count} testID={tID('qelstatustab/points')}>
          {t('loyaltyStatus.pointsEarned', { points: formatPoints(reached), max: formatPoints(goal) })}
        </QELText>
      </View>
    </View>
  );
};

/** What each stage shows. */
const stages = [
  {
    icon: 'loyalty-level-1-icon',
    title: 'loyaltyStatus.getReadyTo',
    rank: 'status.earnEpicRewards',
    drawing: lettering.EarnEpicRewards,
    text: 'loyaltyStatus.loyalytstatus1',
  },
  {
    icon: 'loyalty-level-2-icon',
    title: 'loyaltyStatus.thisIs',
    rank: 'status.superAwesome',
    drawing: lettering.SuperAwesome,
    text: 'loyaltyStatus.loyalytstatus2',
  },
  {
    icon: 'loyalty-level-3-icon',
    title: 'loyaltyStatus.bringHome',
    rank: 'status.theGold',
    drawing: lettering.TheGold,
    text: 'loyaltyStatus.loyaltyStatus3',
  },
  {
    icon: 'loyalty-level-3-icon',
    title: 'loyaltyStatus.dareTo',
    rank: 'status.stayGolden',
    drawing: lettering.StayGolden,
    text: 'loyaltyStatus.loyaltyStatus4',
  },
] as const;
