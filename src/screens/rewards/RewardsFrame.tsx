import { type ReactNode, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { QELLastPickup } from '@/components/orderSetup/QELLastPickup';
import { QELToastMessage, type ToastHandle } from '@/components/QELToastMessage';
import { TabHeader } from '@/components/TabHeader';
import { type Tab, TabPages } from '@/components/TabPages';
import { useEachVisit } from '@/hooks/useEachVisit';
import { useIsMember } from '@/hooks/useIsMember';
import { useRewards, useRewardsCards } from '@/hooks/useRewards';
import { useTranslation } from '@/i18n/translate';
import { startTrace } from '@/platform/analytics';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { rewardsStyles } from '@/styles/rewards';
import { useTheme } from '@/theme/ThemeProvider';
import type { DealCard } from '@/types/rewards';
import { checkAppBrandName } from '@/utils/brand';
import { tID } from '@/utils/testId';
import { QELDealsTab } from './QELDealsTab';
import { pages, usePage } from './usePage';

interface PagesProps {
  /** The first page. It tells what it is about, for the header, and whether that has left the screen itself. */
  rewards: (tell: (text: string, isGone: boolean) => void) => ReactNode;
  openDeal: (deal: DealCard) => void;
  /** Stands below the deals in the place of the card that calls for a code. */
  belowDeals?: ReactNode;
  /** Pages after that of the deals. */
  more?: readonly Tab[];
  /** What the pages open. */
  sheets: ReactNode;
}

interface Props extends PagesProps {
  guest: ReactNode;
  /** Stands for all pages, while the programme rests. */
  paused?: ReactNode;
}

/** A tab about rewards: a member's pages below its head, or what a guest is told. */
export const RewardsFrame = ({ guest, paused, ...props }: Props) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  const isMember = useIsMember();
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
      {paused || (isMember ? <MemberPages {...props} setHeadline={setHeadline} /> : guest)}
    </View>
  );
};

type MemberProps = PagesProps & { setHeadline: (text: string) => void };

const MemberPages = ({ setHeadline, rewards, openDeal, belowDeals, more = [], sheets }: MemberProps) => {
  const { t } = useTranslation();
  const toast = useRef<ToastHandle>(null);
  const [page, choose] = usePage();
  const loading = useEachVisit(useRewards().getLoyaltyDeals);
  const count = useRewardsCards().dealCard.length;
  const tell = (text: string, isGone: boolean) => setHeadline(isGone ? text : '');
  // biome-ignore lint/correctness/useExhaustiveDependencies: each page begins with its head in sight
  useEffect(() => () => setHeadline(''), [page]);
  const dealsTitle = count ? t(count === 1 ? 'dealsPage.dealsTitle2' : 'dealsPage.dealsTitle', { count }) : '';
  const tabs = [
    { TabTitle: t('Tabs.RewardsTabTitle'), Component: rewards(tell) },
    {
      TabTitle: t('Tabs.DealsTabTitle'),
      count: checkAppBrandName('doviks') && (count || loading.progress === 'done') ? count : undefined,
      Component: (
        <QELDealsTab
          loading={loading}
          tell={(told) => toast.current?.toast(told)}
          openDeal={openDeal}
          onHeadGone={(isGone) => tell(dealsTitle, isGone)}
          below={belowDeals}
        />
      ),
    },
    ...more,
  ];
  return (
    <>
      <TabPages
        tabs={tabs}
        chosen={pages.indexOf(page)}
        onChoose={(index) => {
          choose(pages[index] ?? 'rewards');
          analyticsClick(tabs[index]?.TabTitle ?? '', eventsConstants.screenName.rewards);
        }}
      />
      {sheets}
      <QELToastMessage ref={toast} />
    </>
  );
};
