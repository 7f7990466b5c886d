import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { useOfferSheets } from '@/components/offers/useOfferSheets';
import { QELLastPickup } from '@/components/orderSetup/QELLastPickup';
import { QELToastMessage, type ToastHandle } from '@/components/QELToastMessage';
import { TabHeader } from '@/components/TabHeader';
import { TabPages } from '@/components/TabPages';
import { useAppSelector } from '@/hooks/store';
import { useEachVisit } from '@/hooks/useEachVisit';
import { useRewards, useRewardsCards } from '@/hooks/useRewards';
import { useTranslation } from '@/i18n/translate';
import { startTrace } from '@/platform/analytics';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { rewardsStyles } from '@/styles/rewards';
import { useTheme } from '@/theme/ThemeProvider';
import { checkAppBrandName } from '@/utils/brand';
import { tID } from '@/utils/testId';
import { QELDealsTab } from './QELDealsTab';
import { QELLoyaltyGuest } from './QELLoyaltyGuest';
import { QELRewardsTab } from './QELRewardsTab';
import { QELStatusTab } from './QELStatusTab';
import { pages, usePage } from './usePage';

/** The rewards tab: a member's points, deals and status; what membership brings for a guest. */
export const QELLoyalty = () => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  const isMember = useAppSelector(({ cartReducer }) => Boolean(cartReducer.user.token));
  const [headline, setHeadline] = useState('');
  useEffect(() => void startTrace('Rewards_Screen').stop(), []);
  return (
    <View style={rewardsStyles(theme).page} testID={tID('qelloyalty/main')}>
      <TabHeader
        logo={!headline}
        title={headline || t('bottomNavigationMenus.rewards')}
        menuTestID={tID('qelloyalty/rewards')}
      />
      <QELLastPickup />
      {isMember ? <MemberPages setHeadline={setHeadline} /> : <QELLoyaltyGuest />}
    </View>
  );
};

/** `setHeadline` puts what a page is about into the header, once it has left the screen itself. */
const MemberPages = ({ setHeadline }: { setHeadline: (text: string) => void }) => {
  const { t } = useTranslation();
  const toast = useRef<ToastHandle>(null);
  const [page, choose] = usePage();
  const { openReward, openDeal, sheets } = useOfferSheets();
  const loading = useEachVisit(useRewards().getLoyaltyDeals);
  const count = useRewardsCards().dealCard.length;
  const headlineOf = (text: string) => (isGone: boolean) => setHeadline(isGone ? text : '');
  const tabs = [
    {
      TabTitle: t('Tabs.RewardsTabTitle'),
      Component: <QELRewardsTab openReward={openReward} tellPoints={(points, isGone) => headlineOf(points)(isGone)} />,
    },
    {
      TabTitle: t('Tabs.DealsTabTitle'),
      count: checkAppBrandName('doviks') && (count || loading.progress === 'done') ? count : undefined,
      Component: (
        <QELDealsTab
          loading={loading}
          tell={(told) => toast.current?.toast(told)}
          openDeal={openDeal}
          onHeadGone={headlineOf(
            count ? t(count === 1 ? 'dealsPage.dealsTitle2' : 'dealsPage.dealsTitle', { count }) : '',
          )}
        />
      ),
    },
    { TabTitle: t('Tabs.StatusTabTitle'), Component: <QELStatusTab /> },
  ];
  return (
    <>
      <TabPages
        tabs={tabs}
        chosen={pages.indexOf(page)}
        onChoose={(index) => {
          setHeadline('');
          choose(pages[index] ?? 'rewards');
          analyticsClick(tabs[index]?.TabTitle ?? '', eventsConstants.screenName.rewards);
        }}
      />
      {sheets}
      <QELToastMessage ref={toast} />
    </>
  );
};
