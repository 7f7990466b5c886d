/*
 * Chooses between a maintenance card, a sign-up offer, a member's reward card and nothing. The
 * order itself supplies the earned points, while the balance and the reward list are loaded for a
 * member's own order and combined to name the next reward. The checks run from the most general to
 * the most specific, so their order decides what is shown.
 */
import { useState } from 'react';
import { QELLoyaltyMaintenanceCard } from '@/components/order/QELLoyaltyMaintenanceCard';
import { useAppSelector } from '@/hooks/store';
import { useIsMember } from '@/hooks/useIsMember';
import { useNavigations } from '@/hooks/useNavigations';
import { useOnChange } from '@/hooks/useOnChange';
import { useRewards } from '@/hooks/useRewards';
import type { OrderDetail } from '@/types/order';
import type { ConfirmationParams } from '@/types/routes';
import { getUpcomingRewardDetail } from '@/utils/rewardTitles';
import { QELRewardCard } from './QELRewardCard';
import { useIsOwnOrder } from './useIsOwnOrder';

/**
 * The points that a member has earned, or that a guest would earn by signing up. Signing in to an existing account does
 * not earn them.
 */
export const EarnedPoints = ({ order, params }: { order: OrderDetail; params: ConfirmationParams }) => {
  const { navigateTo, navigateToTab } = useNavigations();
  const isMember = useIsMember();
  const isOwn = useIsOwnOrder(order.orderId, params.fromPlaceOrder);
  const isPaused = useAppSelector(({ maintenanceReducer }) => maintenanceReducer.isMaintenanceLoyaltyFlag);
  const rewards = useAppSelector(({ loyaltyReducer }) => loyaltyReducer.rewards);
  const { getRewardsDetails, getLoyaltyRewardsThunk: getLoyaltyRewards } = useRewards();
  /** The member's points after this order. */
  const [availablePoints, setAvailablePoints] = useState(0);
  // Guards the loading below, so guests, other people's orders and a paused programme cause no
  // requests.
  const isShown = isMember && isOwn && !isPaused;
  useOnChange([isShown], () => {
    if (!isShown) return;
    void getLoyaltyRewards();
    // A failed balance request leaves the points at 0, and the card then appears without a next
    // reward.
    void getRewardsDetails().then((balance) => balance.ok && setAvailablePoints(balance.value.points.available));
  });

  // The early returns come after all hooks, because React needs the same hooks in the same order
  // on each render.
  if (isPaused) return <QELLoyaltyMaintenanceCard />;
  const { earnedPoints } = order;
  // Tested before the zero check, so a guest gets the sign-up card even for an order with 0
  // points.
  if (!isMember)
    return (
      <QELRewardCard
        earnedpts={earnedPoints}
        isMember={false}
        onPress={() => navigateTo('QELPrefilledSignup', { earnedPoints })}
      />
    );
  if (!isOwn || earnedPoints === 0) return null;

  const cards = rewards.map(({ name, points }) => ({ dealTitle: name, points }));
  // A balance of 0 also means "not loaded yet", so no distance to a reward is worked out from it.
  const nextReward = availablePoints > 0 ? getUpcomingRewardDetail(cards, availablePoints) : undefined;
  return (
    <QELRewardCard
      earnedpts={earnedPoints}
      isMember
      availablePoints={availablePoints}
      awayPoints={nextReward?.awayPoints}
      productName={nextReward?.title}
      onPress={() => navigateToTab('rewards')}
    />
  );
};
