import { type NavigationAction, StackActions, usePreventRemove, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { useNavigations } from './useNavigations';

/** The ways one screen back: by the arrow, a swipe or the phone's button. */
const BACK = ['GO_BACK', 'POP'];

/** Also those further back, to a tab or a screen below, even from a screen that lies over this one. */
const ALL = [...BACK, 'NAVIGATE'];

/** Asks whoever goes back and would lose something; where much would be lost, on every way out. */
export const useLeaving = (wouldLose: boolean, { isMuch = false } = {}) => {
  const { navigation } = useNavigations();
  const { key } = useRoute();
  const isDone = useRef(false);
  const [held, setHeld] = useState<NavigationAction>();
  usePreventRemove(wouldLose, ({ data: { action } }) => {
    if (isDone.current || !(isMuch ? ALL : BACK).includes(action.type)) return navigation.dispatch(action);
    setHeld(action);
    // the question is asked where the guest sees what it is about, once this way is closed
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
    /**
     * Leaves this page without a question, as all is kept: for the one before it, or where `goOn` leads. Where the guest
     * has gone on to meanwhile, they stay.
     */
    finish: (goOn?: () => void) => {
      isDone.current = true;
      if (goOn) goOn();
      else navigation.dispatch({ ...StackActions.pop(), source: key, target: navigation.getState().key });
    },
  };
};
