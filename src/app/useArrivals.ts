import { useEffect, useEffectEvent } from 'react';
import { useStore } from 'react-redux';
import { goTo, isOpen, leaveEntrance, placeInFront, rootNavigation } from '@/hooks/rootNavigation';
import { mustStay } from '@/hooks/useNoWayBack';
import { initialLink, onLink } from '@/platform/links';
import { initialNotification, onNotificationOpened } from '@/platform/push';
import { linkTarget } from '@/services/deepLinks';
import { linkOf } from '@/services/push';
import type { RootState } from '@/store/state';

/** Links and messages wait while one of these screens is in front. */
const closed: ReadonlySet<string | undefined> = new Set([
  undefined,
  'QELSplash',
  'QELNetworkOffline',
  'QELMaintenance',
  'QELUpdateApp',
  'QELConfirmPersonal',
]);

/** Asks whether to give up the sign-up, and then calls `leave`. */
type Ask = (leave: () => void) => void;

/** Whether one of these screens is in front. */
export const isClosed = () => closed.has(rootNavigation.getCurrentRoute()?.name);

const open = (link: string, isMember: boolean, ask: Ask) => {
  const target = linkTarget(link, isMember);
  // a tab ends an earlier sign-in without returning to where it started
  if ('tab' in target) {
    const leave = () => leaveEntrance({ tab: target.tab }, target.params);
    // the second step of the sign-up
    if (isOpen('QELLetsGetStarted')) ask(leave);
    else leave();
  }
  // after the sign-in the user returns to the current page
  else if (target.route === 'QELSignIn' || target.route === 'QELSignUp')
    goTo({ ...target, params: { returnTo: placeInFront(), ...target.params } });
  else goTo(target);
};

/**
 * Opens the target of a deep link or a pressed notification, also when it started the app. Only the last one counts.
 * None leads away from an order that is being placed.
 */
export const useArrivals = (ask: Ask) => {
  const store = useStore<RootState>();
  const openLink = useEffectEvent((link: string, isMember: boolean) => open(link, isMember, ask));
  useEffect(() => {
    let waiting: string | null = null;

    const follow = () => {
      const { token, userDetails } = store.getState().cartReducer.user;
      // an account that lacks details must be completed first
      if (waiting === null || isClosed() || userDetails?.audience_token) return;
      const link = waiting;
      waiting = null;
      openLink(link, Boolean(token));
    };
    const arrive = (link: string | null) => {
      if (mustStay()) return;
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
