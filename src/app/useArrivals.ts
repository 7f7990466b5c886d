import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { goTo, leaveEntrance, placeInFront, rootNavigation } from '@/hooks/rootNavigation';
import { initialLink, onLink } from '@/platform/links';
import { initialNotification, onNotificationOpened } from '@/platform/push';
import { linkTarget } from '@/services/deepLinks';
import { linkOf } from '@/services/push';
import type { RootState } from '@/store/state';

/** While one of these is in front, nothing opens over it. */
const closed: ReadonlySet<string | undefined> = new Set([
  undefined,
  'QELSplash',
  'QELNetworkOffline',
  'QELMaintenance',
  'QELUpdateApp',
  'QELConfirmPersonal',
]);

/** Whether the screen in front is one of them. */
export const isClosed = () => closed.has(rootNavigation.getCurrentRoute()?.name);

const open = (link: string, isMember: boolean) => {
  const target = linkTarget(link, isMember);
  // a sign-in that was begun before is not come back to from a tab
  if ('tab' in target) leaveEntrance({ tab: target.tab }, target.params);
  // whoever signs in comes back to what they were doing
  else if (target.route === 'QELSignIn' || target.route === 'QELSignUp')
    goTo({ ...target, params: { returnTo: placeInFront(), ...target.params } });
  else goTo(target);
};

/** Goes where a deep link or a pressed notification leads, also when it started the app. The last one counts. */
export const useArrivals = () => {
  const store = useStore<RootState>();
  useEffect(() => {
    let waiting: string | null = null;

    const follow = () => {
      const { token, userDetails } = store.getState().cartReducer.user;
      // an account that lacks details gets them first
      if (waiting === null || isClosed() || userDetails?.audience_token) return;
      const link = waiting;
      waiting = null;
      open(link, Boolean(token));
    };
    const arrive = (link: string | null) => {
      waiting = link ?? waiting;
      follow();
    };

    const followStart = async () => {
      const notification = await initialNotification();
      arrive(notification ? linkOf(notification) : await initialLink());
    };

    followStart().catch((error) => console.warn('What started the app is unknown', error));
    const stops = [
      onNotificationOpened((data) => arrive(linkOf(data))),
      onLink(arrive),
      rootNavigation.addListener('state', follow),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, [store]);
};
