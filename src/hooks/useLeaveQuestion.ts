import { type NavigationAction, StackActions, usePreventRemove, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { useNavigations } from './useNavigations';

/** The actions that go back one screen: arrow, swipe and back button. */
const BACK = ['GO_BACK', 'POP'];

/** Also those that return to a tab or to a screen further down, such as links and pressed messages. */
const ASKED = [...BACK, 'NAVIGATE'];

/** Asks before the user leaves the page and loses changes. */
export const useLeaveQuestion = (wouldLose: boolean) => {
  const { navigation } = useNavigations();
  const { key } = useRoute();
  const isDone = useRef(false);
  const [held, setHeld] = useState<NavigationAction>();
  usePreventRemove(wouldLose, ({ data: { action } }) => {
    if (isDone.current || !ASKED.includes(action.type)) return navigation.dispatch(action);
    setHeld(action);
    // show the question after this navigation was cancelled, when the page is in front again
    queueMicrotask(() => {
      const { routes, key: target } = navigation.getState();
      const above = routes.length - 1 - routes.findIndex((route) => route.key === key);
      if (above > 0) navigation.dispatch({ ...StackActions.pop(above), source: routes.at(-1)?.key, target });
    });
  });
  return {
    isAsked: held !== undefined,
    stay: () => setHeld(undefined),
    leave: () => {
      setHeld(undefined);
      if (held) navigation.dispatch(held);
    },
    /** Where the user wanted to go, unless they only went back. For `finish`. */
    wayOn: held && !BACK.includes(held.type) ? () => navigation.dispatch(held) : undefined,
    /**
     * Leaves the page without asking, because everything is saved: back, or to where `goOn` leads. Does nothing if the
     * user has already gone on.
     */
    finish: (goOn?: () => void) => {
      isDone.current = true;
      if (goOn) return goOn();
      const { routes, key: target } = navigation.getState();
      if (routes.some((route) => route.key === key))
        navigation.dispatch({ ...StackActions.pop(), source: key, target });
    },
  };
};
