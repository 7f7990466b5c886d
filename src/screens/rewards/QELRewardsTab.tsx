/*
 * Lays out the points page: the balance and a scan button in the head, the reward cards below, and
 * for one brand an invitation to refer a friend. The balance and the rewards load separately, each
 * with its own placeholder and its own retry, so one can fail while the other is shown.
 * `available` links them: the tab reads it once and passes it to `Rewards`, which uses it for the
 * heading and hands it to the cards. Scroll reports from `RewardsPage` go straight to
 * `onHeadHidden`.
 */
import { View } from 'react-native';
import { RewardForPointsCard } from '@/components/offers/RewardForPointsCard';
import { QELButton } from '@/components/QELButton';
import { QELShimmerPlaceholder } from '@/components/QELShimmerPlaceholder';
import { QELText } from '@/components/QELText';
import { checkAppBrandName } from '@/config/brand';
import { navigateToTab } from '@/hooks/rootNavigation';
import { useLoadIfMember } from '@/hooks/useLoadIfMember';
import { usePointsBalance } from '@/hooks/usePointsBalance';
import { useOfferCards, useRewards } from '@/hooks/useRewards';
import { useTranslation } from '@/i18n/translate';
import { rewardsStyles } from '@/styles/rewards';
import { useTheme } from '@/theme/ThemeProvider';
import type { RewardCard } from '@/types/rewards';
import { tID } from '@/utils/testId';
import { NotAvailable } from './NotAvailable';
import { Points } from './Points';
import { ReferFriend } from './ReferFriend';
import { RewardsPage } from './RewardsPage';

interface Props {
  openReward: (reward: RewardCard) => void;
  /** Whether the points have scrolled out of sight. */
  onHeadHidden: (isHidden: boolean) => void;
}

/** The member's points and the rewards for them. */
export const QELRewardsTab = ({ openReward, onHeadHidden }: Props) => {
  const { theme } = useTheme();
  const styles = rewardsStyles(theme);
  const { t } = useTranslation();
  // An undefined `available` means that no balance is known, while 0 is a real balance and is
  // shown as such. A failure matters only without a balance: with 120 points held and `hasFailed`
  // true, the head still shows 120. Undefined without a failure gives the shimmer.
  const { available, hasFailed, reload } = usePointsBalance();
  return (
    <RewardsPage
      headEnd={160}
      onHeadHidden={onHeadHidden}
      testID="loyaltyRewardsPage/main-container"
      head={
        <>
          {available === undefined && hasFailed ? (
            <NotAvailable
              text={t('loyaltyRewardsPage.rewardsPointsUnavailable')}
              onTryAgain={() => void reload()}
              testID={tID('loyaltyRewardsPage/unavilable-rewardspoint')}
            />
          ) : (
            <>
              <QELText style={styles.line}>{t('loyaltyRewardsPage.youHave')}</QELText>
              {available === undefined ? (
                <View style={styles.points}>
                  <QELShimmerPlaceholder shimmerStyle={styles.pointsPlaceholder} />
                </View>
              ) : (
                <Points value={available} />
              )}
              <QELText style={styles.line} testID={tID('loyaltyRewardsPage/points-to-spend')}>
                {t('loyaltyRewardsPage.pointToSpend')}
              </QELText>
            </>
          )}
          <QELButton
            kind="second"
            iconName="scan"
            title={t('loyaltyRewardsPage.scanToEarnPoints')}
            onPress={() => navigateToTab('scan')}
            containerStyle={styles.pill}
            testID={tID('loyaltyRewardsPage/scan-To-Earn-Points')}
          />
        </>
      }
    >
      <Rewards available={available} openReward={openReward} />
      {checkAppBrandName('doviks') && (
        <ReferFriend
          testIDs={{
            title: tID('loyaltyRewardsPage/get-10-Plus-Points-Now'),
            button: tID('loyaltyRewardsPage/refer-A-Friend'),
          }}
        />
      )}
    </RewardsPage>
  );
};

/**
 * The cards and the state of their request come from different hooks, so cards already held stay
 * visible through a reload or a failure. Only an empty list gives way to the error notice or the
 * two placeholder cards.
 */
const Rewards = ({ available, openReward }: { available?: number } & Pick<Props, 'openReward'>) => {
  const { theme } = useTheme();
  const styles = rewardsStyles(theme);
  const { t } = useTranslation();
  const { progress, reload } = useLoadIfMember(useRewards().getLoyaltyRewardsThunk);
  const { rewardsCard: cards } = useOfferCards();
  if (cards.length === 0 && progress === 'failed')
    return (
      <NotAvailable
        onBody
        text={t('loyaltyRewardsPage.rewardsUnavailable')}
        onTryAgain={() => void reload()}
        testID={tID('loyaltyRewardsPage/unavilable-rewards-card')}
      />
    );
  // The heading tests for exactly 0, so an unknown balance gets the same text as a positive one.
  // With no cards and a request that is neither loading nor failed, only the heading and the note
  // on taxes remain.
  return (
    <>
      <View>
        <QELText
          accessibilityRole="header"
          style={[styles.title, styles.onBody]}
          testID={tID('loyaltyRewardsPage/usePointsToRedeem')}
        >
          {t(available === 0 ? 'loyaltyRewardsPage.moreYouEarn' : 'loyaltyRewardsPage.usePointsToRedeem')}
        </QELText>
        <QELText style={[styles.small, styles.onBody]} testID={tID('loyaltyRewardsPage/taxesApply')}>
          {t('loyaltyRewardsPage.taxesApply')}
        </QELText>
      </View>
      {cards.length === 0 && progress === 'loading' && (
        <View style={styles.row}>
          <QELShimmerPlaceholder shimmerStyle={styles.cardPlaceholder} />
          <QELShimmerPlaceholder shimmerStyle={styles.cardPlaceholder} />
        </View>
      )}
      {inPairs(cards).map(([first, second]) => (
        <View key={first.dealId} style={styles.row}>
          {[first, second].map((card, index) => (
            <View key={card?.dealId ?? `none ${index}`} style={styles.cell}>
              {card && <RewardForPointsCard item={card} available={available} onPress={() => openReward(card)} />}
            </View>
          ))}
        </View>
      ))}
    </>
  );
};

/**
 * An item at an even index starts a pair with its successor; one at an odd index is skipped, as it
 * is already in a pair: [a, b, c] gives [a, b] and [c, undefined]. `flatMap` removes one level of
 * arrays, hence the double brackets. `Rewards` still draws an empty cell for the undefined
 * partner, so a row has two cells either way. An empty list gives no rows.
 */
const inPairs = <Item,>(items: readonly Item[]): [Item, Item | undefined][] =>
  items.flatMap((item, index) => (index % 2 ? [] : [[item, items[index + 1]]]));
