import { useState } from 'react';
import { QELLoyaltyMaintenanceCard } from '@/components/order/QELLoyaltyMaintenanceCard';
import { QELRewardCard } from '@/components/order/QELRewardCard';
import { isBuilt } from '@/hooks/rootNavigation';
import { useAppSelector } from '@/hooks/store';
import { useNavigations } from '@/hooks/useNavigations';
import type { OrderDetail } from '@/types/order';
import type { ConfirmationParams } from '@/types/routes';
import { getUpcomingRewardDetail } from '@/utils/rewardTitles';
import { useIsOwnOrder } from './useIsOwnOrder';

/**
 * The points that an order has brought a member, or would have brought a guest, who can still sign up for them. Who signs in
 * instead does not get them.
 */
export const EarnedPoints = ({ order, params }: { order: OrderDetail; params: ConfirmationParams }) => {
  const { navigateTo, navigateToTab } = useNavigations();
  const isMember = useAppSelector(({ cartReducer }) => Boolean(cartReducer.user.token));
  const isOwn = useIsOwnOrder(order.orderId, params.fromPlaceOrder);
  const isPaused = useAppSelector(({ maintenanceReducer }) => maintenanceReducer.isMaintenanceLoyaltyFlag);
  const rewards = useAppSelector(({ loyaltyReducer }) => loyaltyReducer.rewards);
  const balance = useAppSelector(({ rewardReducer }) => rewardReducer.points?.available);
  // a balance that is loaded later has the new points already
  const [before] = useState(params.fromPlaceOrder ? balance : undefined);

  if (isPaused) return <QELLoyaltyMaintenanceCard />;
  const { earnedPoints } = order;
  if (!isMember)
    return (
      isBuilt('QELPrefilledSignup') && (
        <QELRewardCard
          earnedpts={earnedPoints}
          isMember={false}
          onPress={() => navigateTo('QELPrefilledSignup', { earnedPoints })}
        />
      )
    );
  if (!isOwn || earnedPoints === 0) return null;

  const availablePoints = before === undefined ? 0 : before + earnedPoints;
  const cards = rewards.map(({ name, points }) => ({ dealTitle: name, points }));
  const next = availablePoints > 0 ? getUpcomingRewardDetail(cards, availablePoints) : undefined;
  return (
    <QELRewardCard
      earnedpts={earnedPoints}
      isMember
      availablePoints={availablePoints}
      awayPoints={next?.awayPoints}
      productName={next?.title}
      onPress={isBuilt('rewards') ? () => navigateToTab('rewards') : undefined}
    />
  );
};
