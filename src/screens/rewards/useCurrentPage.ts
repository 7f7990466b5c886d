import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { closeOpenSheets } from '@/hooks/openSheets';
import { useOnTabLeave } from '@/hooks/useOnTabLeave';
import type { TabParams } from '@/types/routes';

export const pageNames = ['rewards', 'deals', 'status'] as const;
export type PageName = (typeof pageNames)[number];

type RewardsParams = { rewards: TabParams | undefined };

/**
 * The current page. Returning from a screen above keeps it; coming from another tab starts with the rewards, or with
 * the page that a link names.
 */
export const useCurrentPage = () => {
  const { params } = useRoute<RouteProp<RewardsParams, 'rewards'>>();
  const navigation = useNavigation<NavigationProp<RewardsParams>>();
  const [page, setPage] = useState<PageName>('rewards');
  useOnTabLeave(() => setPage('rewards'));
  useEffect(() => {
    if (!params?.todeals) return;
    // a pressed message can come while a sheet hides the page
    void closeOpenSheets(navigation);
    setPage(params.todeals);
    navigation.setParams({ todeals: undefined });
  }, [navigation, params]);
  return [page, setPage] as const;
};
