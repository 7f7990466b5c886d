import { useEffect, useEffectEvent } from 'react';
import { useStore } from 'react-redux';
import { closeSignInPages, currentReturnTarget, goTo, isScreenOpen, rootNavigation } from '@/hooks/rootNavigation';
import { useAppDispatch } from '@/hooks/store';
import { mustStayOnPage } from '@/hooks/useDisableBack';
import { initialLink, onLink } from '@/platform/links';
import { initialNotification, onNotificationOpened } from '@/platform/push';
import { linkTarget } from '@/services/deepLinks';
import { notificationLink } from '@/services/push';
import { cancelGroupSetup } from '@/store/cart/groupOperations';
import type { RootState } from '@/store/state';
import type { Destination } from '@/types/routes';
import { pageIds } from './routes';

/** Links and messages wait while one of these screens is in front. */
const blockingScreens: ReadonlySet<string | undefined> = new Set([
  undefined,
  'QELSplash',
  'QELNetworkOffline',
  'QELMaintenance',
  'QELUpdateApp',
  'QELConfirmPersonal',
]);

/** Asks whether to give up the sign-up, and then calls `leave`. */
type AskToLeaveSignUp = (leave: () => void) => void;

/** Whether links and messages must wait because of the screen in front. */
export const isBlockingScreenInFront = () => blockingScreens.has(rootNavigation.getCurrentRoute()?.name);

const openTarget = (link: string, isMember: boolean, askToLeaveSignUp: AskToLeaveSignUp) => {
  const target = linkTarget(link, isMember);
  const open = () => {
    // a tab ends an earlier sign-in without returning to where it started
    if ('tab' in target) closeSignInPages({ tab: target.tab }, target.params);
    // after the sign-in the user returns to the current page
    else if (target.route === 'QELSignIn' || target.route === 'QELSignUp')
      goTo({ ...target, params: { returnTo: currentReturnTarget(), ...target.params } });
    else goTo(target);
  };
  // the second step of the sign-up
  if (isScreenOpen('QELLetsGetStarted') && ('tab' in target || isOpenBelowSignUp(target))) askToLeaveSignUp(open);
  else open();
};

/** Whether a target is an open page, and going back to it would close the sign-up. */
const isOpenBelowSignUp = ({ route, params }: Destination) => {
  const pages = rootNavigation.getRootState()?.routes ?? [];
  const idOf = pageIds[route];
  const openIndex = pages.findLastIndex(
    (page) => page.name === route && idOf?.({ params: page.params }) === idOf?.({ params }),
  );
  return openIndex >= 0 && openIndex < pages.findIndex(({ name }) => name === 'QELSignUp');
};

/**
 * Opens the target of a deep link or a pressed notification, also when it started the app. Only the last one counts.
 * None leads away from an order that is being placed.
 */
export const useIncomingLinks = (askToLeaveSignUp: AskToLeaveSignUp) => {
  const store = useStore<RootState>();
  const dispatch = useAppDispatch();
  const openLink = useEffectEvent((link: string, isMember: boolean) => {
    openTarget(link, isMember, askToLeaveSignUp);
    // what the host of a planned group order chooses there is for their own order
    void dispatch(cancelGroupSetup());
  });
  useEffect(() => {
    let pendingLink: string | null = null;

    const openPendingLink = () => {
      const { token, userDetails } = store.getState().cartReducer.user;
      // an account that lacks details must be completed first
      if (pendingLink === null || isBlockingScreenInFront() || userDetails?.audience_token) return;
      const link = pendingLink;
      pendingLink = null;
      openLink(link, Boolean(token));
    };
    const receiveLink = (link: string | null) => {
      if (mustStayOnPage()) return;
      pendingLink = link ?? pendingLink;
      openPendingLink();
    };

    const receiveStartLink = async () => {
      const notification = await initialNotification();
      receiveLink(notification ? notificationLink(notification) : await initialLink());
    };

    void receiveStartLink().catch((error) => console.warn('What started the app is unknown', error));
    const stops = [
      onNotificationOpened((data) => receiveLink(notificationLink(data))),
      onLink(receiveLink),
      rootNavigation.addListener('state', openPendingLink),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, [store]);
};
