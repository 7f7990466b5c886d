/*
 * Puts together the rewards tab: the header, the last pickup, and below them the guest page or the
 * tabbed pages for members. `RewardsFrame` holds the current page and the flag for a hidden head,
 * because the header needs both to choose its title; `MemberPages` changes them through the
 * setters it is given. Scrolling sets the flag, and a press on a tab changes the page and is
 * reported to analytics. The callers supply the content, partly as render functions that receive
 * callbacks from here.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { QELLastPickup } from '@/components/orderSetup/QELLastPickup';
import { QELToastMessage, type ToastHandle } from '@/components/QELToastMessage';
import { TabbedView, type TabEntry } from '@/components/TabbedView';
import { TabScreenHeader } from '@/components/TabScreenHeader';
import { checkAppBrandName } from '@/config/brand';
import { useAppSelector } from '@/hooks/store';
import { useIsMember } from '@/hooks/useIsMember';
import { useLoadIfMember } from '@/hooks/useLoadIfMember';
import { useOnChange } from '@/hooks/useOnChange';
import { useOfferCards, useRewards } from '@/hooks/useRewards';
import { useTranslation } from '@/i18n/translate';
import { startTrace } from '@/platform/analyticsClient';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { rewardsStyles } from '@/styles/rewards';
import { useTheme } from '@/theme/ThemeProvider';
import type { DealCard } from '@/types/rewards';
import { formatPoints } from '@/utils/money';
import { tID } from '@/utils/testId';
import { QELDealsTab } from './QELDealsTab';
import { type PageName, pageNames, useCurrentPage } from './useCurrentPage';

interface PagesProps {
  /** The first page. It reports whether its top has scrolled out of sight; the header then shows the page's title. */
  renderRewards: (onHeadHidden: (isHidden: boolean) => void) => ReactNode;
  renderDeal: (deal: DealCard) => ReactNode;
  /** A card below the deals. It can open the sheet for entering a code. */
  belowDeals: (enterCode: () => void) => ReactNode;
  /** Pages after the deals. */
  morePages?: readonly TabEntry[];
  /** The sheets that the pages open. */
  sheets: ReactNode;
}

interface Props extends PagesProps {
  guestPage: ReactNode;
  testID: string;
}

/**
 * A rewards tab: pages for members, or one page for guests. `src/spare/banked` also uses it, for another rewards
 * programme.
 */
export const RewardsFrame = ({ guestPage, testID, ...props }: Props) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  const isMember = useIsMember();
  const [page, setPage] = useCurrentPage();
  const [isHeadHidden, setHeadHidden] = useState(false);
  const titles = usePageTitles();
  // A page's own title replaces the logo only when the head is hidden and there is a title. The
  // status page has none, so its header keeps the logo and the general title.
  const headline = isHeadHidden ? titles[page] : '';
  // `void` makes the effect return undefined; otherwise React would take the result of `stop` for
  // a cleanup function.
  useEffect(() => void startTrace('Rewards_Screen').stop(), []);
  return (
    <View style={rewardsStyles(theme).page} testID={testID}>
      <TabScreenHeader
        logo={!headline}
        title={headline || t('bottomNavigationMenus.rewards')}
        testIDs={{ back: tID('qelloyalty/rewards') }}
      />
      <QELLastPickup />
      {isMember ? <MemberPages {...props} page={page} setPage={setPage} setHeadHidden={setHeadHidden} /> : guestPage}
    </View>
  );
};

/** The titles that the header shows after scrolling. */
const usePageTitles = () => {
  const { t } = useTranslation();
  // A balance of 0 still gets a title, as only undefined counts as unknown, whereas 0 deals get
  // none.
  const available = useAppSelector(({ rewardReducer }) => rewardReducer.points?.available);
  const count = useOfferCards().dealCard.length;
  return {
    rewards: available === undefined ? '' : t('dealsPage.rewardsPointTitle', { count: formatPoints(available) }),
    deals: count ? t(count === 1 ? 'dealsPage.dealsTitle2' : 'dealsPage.dealsTitle', { count }) : '',
    status: '',
  };
};

/**
 * Names the pressed tab for analytics, including the status page, whose visible title comes from
 * `morePages`.
 */
const tabTitles = {
  rewards: 'Tabs.RewardsTabTitle',
  deals: 'Tabs.DealsTabTitle',
  status: 'Tabs.StatusTabTitle',
} as const;

interface MemberProps extends PagesProps {
  page: PageName;
  setPage: (page: PageName) => void;
  setHeadHidden: (isHidden: boolean) => void;
}

const MemberPages = ({
  page,
  setPage,
  setHeadHidden,
  renderRewards,
  renderDeal,
  belowDeals,
  morePages = [],
  sheets,
}: MemberProps) => {
  const { t } = useTranslation();
  const toast = useRef<ToastHandle>(null);
  // The request is held here because both the deals page and the badge on its tab depend on it.
  const dealsRequest = useLoadIfMember(useRewards().getLoyaltyDealsThunk);
  const count = useOfferCards().dealCard.length;
  // The callback only returns the reset, for the hook to run when the page changes. Without it, a
  // page left while scrolled down would pass its flag on to the next one, whose title would then
  // show before any scrolling.
  useOnChange([page], () => () => setHeadHidden(false));
  // A 0 appears only once the request is done; before that, no deals means no badge. Three deals
  // already held show 3 even during a reload.
  const badge = checkAppBrandName('doviks') && (count || dealsRequest.progress === 'done') ? count : undefined;
  // The order must match `pageNames`, since `chosen` is the page's index there and a press turns
  // its index back into a name. The status page therefore has to come first in `morePages`.
  const tabs = [
    { TabTitle: t('Tabs.RewardsTabTitle'), Component: renderRewards(setHeadHidden) },
    {
      TabTitle: t('Tabs.DealsTabTitle'),
      accessibilityLabel: badge === undefined ? undefined : `${t('Tabs.DealsTabTitle')}, ${badge} deals available`,
      count: badge,
      Component: (
        <QELDealsTab
          dealsRequest={dealsRequest}
          showToast={(newToast) => toast.current?.toast(newToast)}
          renderDeal={renderDeal}
          onHeadHidden={setHeadHidden}
          belowDeals={belowDeals}
        />
      ),
    },
    ...morePages,
  ];
  return (
    <>
      <TabbedView
        tabs={tabs}
        chosen={pageNames.indexOf(page)}
        onChoose={(index) => {
          const pressed = pageNames[index] ?? 'rewards';
          setPage(pressed);
          analyticsClick(clickName(tabTitles[pressed]), eventsConstants.screenName.rewards);
        }}
        testID={tID('qelrewardstoggle/toggle')}
        testIDs={{ title: tID('qelrewardstoggle/TabTitle-Text'), count: tID('qelrewardstoggle/Deals-Count-Text') }}
      />
      {sheets}
      <QELToastMessage ref={toast} />
    </>
  );
};
