import { type NavigationAction, StackActions, usePreventRemove, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { closeOpenSheets } from './openSheets';
import { changePages } from './rootNavigation';
import { useNavigations } from './useNavigations';

/** The actions that go back one screen: arrow, swipe and back button. */
const BACK_ACTIONS = ['GO_BACK', 'POP'];

/** Also those that return to a tab or to a screen further down, such as links and pressed messages. */
const GUARDED_ACTIONS = [...BACK_ACTIONS, 'NAVIGATE'];

/** Asks before the user leaves the page and loses changes. */
export const useConfirmLeave = (wouldLose: boolean) => {
  const { navigation, backHandler } = useNavigations();
  const { key } = useRoute();
  const mayLeave = useRef(false);
  const [heldAction, setHeldAction] = useState<NavigationAction>();
  usePreventRemove(wouldLose, ({ data: { action } }) => {
    if (mayLeave.current || !GUARDED_ACTIONS.includes(action.type)) return navigation.dispatch(action);
    const ask = () => setHeldAction(action);
    // a message can be pressed while a sheet is open
    if (heldAction) ask();
    else void closeOpenSheets().then(ask);
    // show the question after this navigation was cancelled, when the page is in front again
    queueMicrotask(() => {
      const { routes, key: target } = navigation.getState();
      const pagesAbove = routes.length - 1 - routes.findIndex((route) => route.key === key);
      if (pagesAbove > 0) navigation.dispatch({ ...StackActions.pop(pagesAbove), source: routes.at(-1)?.key, target });
    });
  });
  return {
    isAsked: heldAction !== undefined,
    stay: () => setHeldAction(undefined),
    leave: () => {
      setHeldAction(undefined);
      if (heldAction) navigation.dispatch(heldAction);
    },
    /** Where the user wanted to go, unless they only went back. For `finish`. */
    openNext: heldAction && !BACK_ACTIONS.includes(heldAction.type) ? () => navigation.dispatch(heldAction) : undefined,
    /**
     * Leaves the page without asking, because everything is saved: back, or to where `openNext` leads. If the user has
     * already gone on, they stay where they are, and only this page closes.
     */
    finish: (openNext?: () => void) => {
      mayLeave.current = true;
      changePages(() => (openNext && navigation.isFocused() ? openNext() : backHandler()));
    },
  };
};
