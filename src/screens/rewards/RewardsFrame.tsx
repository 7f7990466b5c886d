import { type ReactNode, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { QELLastPickup } from '@/components/orderSetup/QELLastPickup';
import { QELToastMessage, type ToastHandle } from '@/components/QELToastMessage';
import { TabHeader } from '@/components/TabHeader';
import { type Tab, TabPages } from '@/components/TabPages';
import { useAppSelector } from '@/hooks/store';
import { useEachVisit } from '@/hooks/useEachVisit';
import { useIsMember } from '@/hooks/useIsMember';
import { useOnChange } from '@/hooks/useOnChange';
import { useRewards, useRewardsCards } from '@/hooks/useRewards';
import { useTranslation } from '@/i18n/translate';
import { startTrace } from '@/platform/analyticsClient';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { rewardsStyles } from '@/styles/rewards';
import { useTheme } from '@/theme/ThemeProvider';
import type { DealCard } from '@/types/rewards';
import { checkAppBrandName } from '@/utils/brand';
import { tID } from '@/utils/testId';
import { QELDealsTab } from './QELDealsTab';
import { type Page, pages, usePage } from './usePage';

interface PagesProps {
  /** The first page. It reports whether its top has scrolled out of sight; the header then shows the page's title. */
  rewards: (onHeadGone: (isGone: boolean) => void) => ReactNode;
  /** A deal in the list of deals. */
  dealRow: (deal: DealCard) => ReactNode;
  /** A card below the deals. It can open the sheet for entering a code. */
  belowDeals: (enterCode: () => void) => ReactNode;
  /** Pages after the deals. */
  more?: readonly Tab[];
  /** The sheets that the pages open. */
  sheets: ReactNode;
}

interface Props extends PagesProps {
  guest: ReactNode;
}

/**
 * A rewards tab: pages for members, or one page for guests. `src/spare/banked` also uses it, for another rewards programme.
 */
export const RewardsFrame = ({ guest, ...props }: Props) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  const isMember = useIsMember();
  const [page, choose] = usePage();
  const [isHeadGone, setHeadGone] = useState(false);
  const titles = usePageTitles();
  const headline = isHeadGone ? titles[page] : '';
  useEffect(() => void startTrace('Rewards_Screen').stop(), []);
  return (
    <View style={rewardsStyles(theme).page} testID={tID('qelloyalty/main')}>
      <TabHeader
        logo={!headline}
        title={headline || t('bottomNavigationMenus.rewards')}
        menuTestID={tID('qelloyalty/rewards')}
      />
      <QELLastPickup />
      {isMember ? <MemberPages {...props} page={page} choose={choose} setHeadGone={setHeadGone} /> : guest}
    </View>
  );
};

/** The titles that the header shows after scrolling. */
const usePageTitles = () => {
  const { t } = useTranslation();
  const available = useAppSelector(({ rewardReducer }) => rewardReducer.points?.available);
  const count = useRewardsCards().dealCard.length;
  return {
    rewards: available === undefined ? '' : t('dealsPage.rewardsPointTitle', { count: available.toLocaleString() }),
    deals: count ? t(count === 1 ? 'dealsPage.dealsTitle2' : 'dealsPage.dealsTitle', { count }) : '',
    status: '',
  };
};

const tabTitles = {
  rewards: 'Tabs.RewardsTabTitle',
  deals: 'Tabs.DealsTabTitle',
  status: 'Tabs.StatusTabTitle',
} as const;

interface MemberProps extends PagesProps {
  page: Page;
  choose: (page: Page) => void;
  setHeadGone: (isGone: boolean) => void;
}

const MemberPages = ({ page, choose, setHeadGone, rewards, dealRow, belowDeals, more = [], sheets }: MemberProps) => {
  const { t } = useTranslation();
  const toast = useRef<ToastHandle>(null);
  const loading = useEachVisit(useRewards().getLoyaltyDeals);
  const count = useRewardsCards().dealCard.length;
  useOnChange([page], () => () => setHeadGone(false));
  const badge = checkAppBrandName('doviks') && (count || loading.progress === 'done') ? count : undefined;
  const tabs = [
    { TabTitle: t('Tabs.RewardsTabTitle'), Component: rewards(setHeadGone) },
    {
      TabTitle: t('Tabs.DealsTabTitle'),
      accessibilityLabel: badge === undefined ? undefined : `${t('Tabs.DealsTabTitle')}, ${badge} deals available`,
      count: badge,
      Component: (
        <QELDealsTab
          loading={loading}
          tell={(told) => toast.current?.toast(told)}
          row={dealRow}
          onHeadGone={setHeadGone}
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
          const pressed = pages[index] ?? 'rewards';
          choose(pressed);
          analyticsClick(clickName(tabTitles[pressed]), eventsConstants.screenName.rewards);
        }}
      />
      {sheets}
      <QELToastMessage ref={toast} />
    </>
  );
};
