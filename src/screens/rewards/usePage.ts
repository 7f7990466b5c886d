import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useTabLeft } from '@/hooks/useTabLeft';
import type { TabParams } from '@/types/routes';

export const pages = ['rewards', 'deals', 'status'] as const;
export type Page = (typeof pages)[number];

type Tabs = { rewards: TabParams | undefined };

/**
 * The current page. Returning from a screen above keeps it; coming from another tab starts with the rewards, or with
 * the page that a link names.
 */
export const usePage = () => {
  const { params } = useRoute<RouteProp<Tabs, 'rewards'>>();
  const navigation = useNavigation<NavigationProp<Tabs>>();
  const [page, setPage] = useState<Page>('rewards');
  useTabLeft(() => setPage('rewards'));
  useEffect(() => {
    if (!params?.todeals) return;
    setPage(params.todeals);
    navigation.setParams({ todeals: undefined });
  }, [navigation, params]);
  return [page, setPage] as const;
};
