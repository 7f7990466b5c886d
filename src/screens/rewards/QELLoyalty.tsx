/*
 * Fills RewardsFrame with the pages and cards of this programme and holds no state of its own. The
 * functions that open a reward or a deal come from one useOfferSheets call, together with the
 * sheets they control.
 */
import { QELDealCard } from '@/components/offers/QELDealCard';
import { useOfferSheets } from '@/components/offers/useOfferSheets';
import { useTranslation } from '@/i18n/translate';
import { tID } from '@/utils/testId';
import { UnlockCard } from './QELDealsTab';
import { QELLoyaltyGuest } from './QELLoyaltyGuest';
import { QELRewardsTab } from './QELRewardsTab';
import { QELStatusTab } from './QELStatusTab';
import { RewardsFrame } from './RewardsFrame';

/** The rewards tab: points, deals and status for members, benefits for guests. */
export const QELLoyalty = () => {
  const { t } = useTranslation();
  const { openReward, openDeal, sheets } = useOfferSheets();
  // The sheets must come from the same hook call as openReward and openDeal, or a press would
  // change sheets that are not on the screen. The render functions let the frame supply what only
  // it has, such as onHeadHidden and enterCode.
  return (
    <RewardsFrame
      guestPage={<QELLoyaltyGuest />}
      renderRewards={(onHeadHidden) => <QELRewardsTab openReward={openReward} onHeadHidden={onHeadHidden} />}
      renderDeal={(deal) => (
        <QELDealCard
          item={deal}
          onPress={() => openDeal(deal)}
          testIDs={{ button: tID('qeldeals/dealsItem_touchable') }}
        />
      )}
      belowDeals={(enterCode) => <UnlockCard onPress={enterCode} />}
      morePages={[{ TabTitle: t('Tabs.StatusTabTitle'), Component: <QELStatusTab /> }]}
      sheets={sheets}
      testID={tID('qelloyalty/main')}
    />
  );
};
