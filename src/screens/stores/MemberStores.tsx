/*
 * Shows three tabs: the nearby list, which comes in finished as children, and the member's saved
 * and recent restaurants. Both of the member's lists are requested on mount and read from the
 * location state of the store. The local progress tells only what to show while a list is empty.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { QELEmptyView } from '@/components/QELEmptyView';
import { QELHorizontalScrollView } from '@/components/QELHorizontalScrollView';
import { QELLoading } from '@/components/QELLoading';
import { QELSearchList } from '@/components/stores/QELSearchList';
import { useAppSelector } from '@/hooks/store';
import { useUser } from '@/hooks/useUser';
import { useTranslation } from '@/i18n/translate';
import type { StoreLocation } from '@/types/store';
import { tID } from '@/utils/testId';
import { QELPickupLocationShimmer } from './QELPickupLocationShimmer';
import { SearchFailed } from './SearchFailed';

/** A member has restaurants of their own beside those nearby: the favourite, and where they ordered from last. */
export const MemberStores = ({ children: nearby }: { children: ReactNode }) => {
  const { t } = useTranslation();
  const { getSavedStores, getRecentStores } = useUser();
  const { savedLocation, recentLocation, isLoading } = useAppSelector(({ locationReducer }) => locationReducer);
  const [progress, setProgress] = useState<'waiting' | 'done' | 'failed'>('waiting');

  const load = async () => {
    setProgress('waiting');
    // Both requests run at the same time. Their answers are used here only for ok; the restaurants
    // themselves are read from the store.
    const answers = await Promise.all([getSavedStores(), getRecentStores()]);
    // One failed answer is enough for "failed", which counts for both tabs, and trying again
    // repeats both requests.
    setProgress(answers.every(({ ok }) => ok) ? 'done' : 'failed');
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(() => void load(), []);

  // Restaurants already in the store come first, so they stay visible during a reload or after a
  // failure. Progress matters only for an empty list: shimmer while waiting, a retry after a
  // failure, and the invitation once both requests have succeeded.
  const list = (stores: StoreLocation[], invitation: string, testID: string) => {
    if (stores.length) return <QELSearchList searchlistItems={stores} testID={tID(testID)} />;
    if (progress === 'waiting') return <QELPickupLocationShimmer />;
    if (progress === 'failed') return <SearchFailed onTryAgain={() => void load()} />;
    return <QELEmptyView iconName="empty-plate" message={t('Tabs.NothingHere')} subMessage={invitation} />;
  };
  const tabs = [
    {
      TabTitle: t('Tabs.NearByTabTitle'),
      accessibilityLabel: t('accessiblityLabel.nearByTab'),
      Component: nearby,
    },
    {
      TabTitle: t('Tabs.SavedTabTitle'),
      accessibilityLabel: t('accessiblityLabel.savedTab'),
      Component: list(savedLocation, t('Tabs.searchForLocations'), 'qelSavedList/saved-list'),
    },
    {
      TabTitle: t('Tabs.RecentsTabTitle'),
      accessibilityLabel: t('accessiblityLabel.recentTab'),
      Component: list(recentLocation, t('Tabs.addRecentLocationsOnceYouCompleteOrder'), 'qelrecentslist/list-view'),
    },
  ];
  // isLoading comes from the store and is independent of progress, so the overlay can lie over any
  // of the tabs.
  return (
    <>
      <QELHorizontalScrollView QELTabsName={tabs} initialPage={0} />
      {isLoading && <QELLoading />}
    </>
  );
};
