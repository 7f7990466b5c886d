/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import { useAppSelector } from '@/hooks/store';
import { QELLoyaltyGuest } from '@/screens/rewards/QELLoyaltyGuest';
import { ReferFriend } from '@/screens/rewards/ReferFriend';
import { RewardsFrame } from '@/screens/rewards/RewardsFrame';
import { tID } from '@/utils/testId';
import { BankedTab } from './BankedTab';
import { Paused } from './Paused';
import { useBankedDeals } from './useBankedDeals';

/** The rewards tab for a programme in which points become dollars. */
export const QELRewards = () => {
  const { dealRow, sheets } = useBankedDeals();
  const isPaused = useAppSelector(({ maintenanceReducer }) => maintenanceReducer.isMaintenanceLoyaltyFlag);
  if (isPaused) return <Paused />;
  return (
    <RewardsFrame
      guestPage={<QELLoyaltyGuest isBanked />}
      renderRewards={() => <BankedTab />}
      renderDeal={dealRow}
      belowDeals={() => <ReferFriend testIDs={{ button: tID('qeldealstab/refer-A-Friend-Band-Rewards') }} />}
      sheets={sheets}
      testID={tID('qelrewards/qelrewards')}
    />
  );
};
