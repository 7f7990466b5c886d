/*
 * Puts three lists into tabs: the nearby restaurants, which the parent passes in ready to render,
 * and the saved and recent ones from the store. For a member, both own lists are loaded together
 * and share one progress. A guest gets an invitation to sign up in their place, which opens the
 * modal below the tabs.
 */
import { type ReactNode, useState } from 'react';
import { SignUpModal } from '@/components/account/SignUpModal';
import { QELEmptyView } from '@/components/QELEmptyView';
import { QELHorizontalScrollView } from '@/components/QELHorizontalScrollView';
import { QELLoading } from '@/components/QELLoading';
import { useAppSelector } from '@/hooks/store';
import { useLoadIfMember } from '@/hooks/useLoadIfMember';
import { useUser } from '@/hooks/useUser';
import { type TextKey, useTranslation } from '@/i18n/translate';
import type { IconName } from '@/icons/iconName';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import type { ReturnTarget } from '@/types/routes';
import type { StoreLocation } from '@/types/store';
import { tID } from '@/utils/testId';
import { QELPickupLocationShimmer } from './QELPickupLocationShimmer';
import { QELSearchList } from './QELSearchList';
import { SearchFailed } from './SearchFailed';

interface Props {
  isMember: boolean;
  /** Where a guest returns after signing up. */
  returnTo: ReturnTarget;
  /** The restaurants nearby. */
  children: ReactNode;
}

/** The tabs for nearby, favourite and recent restaurants. */
export const StoreTabs = ({ isMember, returnTo, children: nearby }: Props) => {
  const { t } = useTranslation();
  const { getSavedStoreListBasedOnUser: getSavedStores, getRecentStoreListBasedOnUser: getRecentStores } = useUser();
  const { savedLocation, recentLocation, isLoading } = useAppSelector(({ locationReducer }) => locationReducer);
  const [isSigningUp, setSigningUp] = useState(false);
  // Both requests start at once and are awaited together. The restaurants are read from the store,
  // so the result returned here serves the progress alone.
  const { progress, reload } = useLoadIfMember(async () => {
    const [saved, recent] = await Promise.all([getSavedStores(), getRecentStores()]);
    // One result stands for two: a failed saved list is returned as it is, otherwise the recent
    // one decides. If saved succeeds and recent fails, the load counts as failed.
    return saved.ok ? recent : saved;
  });

  // The order of the checks matters. Guests come first, since nothing is loaded for them, and
  // restaurants come before the progress, so a list that is already known stays visible during a
  // reload or after a failure. The empty message is left for a load that brought nothing.
  const renderList = (stores: StoreLocation[], { texts, iconName, testIDs }: OwnList) => {
    if (!isMember)
      return (
        <QELEmptyView
          iconName={iconName}
          message={t(texts.guest)}
          title={t('Tabs.signUp')}
          switchHandler={() => {
            setSigningUp(true);
            analyticsClick(clickName('Tabs.signUp'), eventsConstants.screenName.selectLocation);
          }}
          testIDs={{ button: testIDs.signUp }}
        />
      );
    if (stores.length) return <QELSearchList searchlistItems={stores} testID={testIDs.list} />;
    if (progress === 'loading') return <QELPickupLocationShimmer />;
    // Trying again reloads both lists, even if just one of them had failed.
    if (progress === 'failed') return <SearchFailed onTryAgain={() => void reload()} />;
    return <QELEmptyView iconName="empty-plate" message={t('Tabs.NothingHere')} subMessage={t(texts.member)} />;
  };
  // The contents of the three tabs are built on each render, so a change in the store reaches both
  // own lists without further wiring.
  const tabs = [
    {
      TabTitle: t('Tabs.NearByTabTitle'),
      accessibilityLabel: t('accessiblityLabel.nearByTab'),
      Component: nearby,
    },
    {
      TabTitle: t('Tabs.SavedTabTitle'),
      accessibilityLabel: t('accessiblityLabel.savedTab'),
      Component: renderList(savedLocation, savedList),
    },
    {
      TabTitle: t('Tabs.RecentsTabTitle'),
      accessibilityLabel: t('accessiblityLabel.recentTab'),
      Component: renderList(recentLocation, recentList),
    },
  ];
  return (
    <>
      <QELHorizontalScrollView QELTabsName={tabs} initialPage={0} />
      {isLoading && <QELLoading />}
      <SignUpModal isVisible={isSigningUp} onClose={() => setSigningUp(false)} returnTo={returnTo} />
    </>
  );
};

/**
 * What differs between the saved and the recent tab; the rest of their behaviour is shared in
 * renderList.
 */
interface OwnList {
  /** The texts of an empty list. */
  texts: { member: TextKey; guest: TextKey };
  /** The icon of the invitation for guests. */
  iconName: IconName;
  testIDs: { list: string; signUp: string };
}

/**
 * The member text is the second line of the empty view, under a heading that both lists share. The
 * icon is for guests, as members see the empty plate.
 */
const savedList: OwnList = {
  texts: { member: 'Tabs.searchForLocations', guest: 'Tabs.NoSavedContent' },
  iconName: 'empty-fav',
  testIDs: { list: tID('qelSavedList/saved-list'), signUp: tID('nosavedcontent/sign-in') },
};
const recentList: OwnList = {
  texts: { member: 'Tabs.addRecentLocationsOnceYouCompleteOrder', guest: 'Tabs.NoRecentsContent' },
  iconName: 'no-recents',
  testIDs: { list: tID('qelrecentslist/list-view'), signUp: tID('norecentcontent/sign-in') },
};
