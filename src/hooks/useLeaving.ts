import { type NavigationAction, StackActions, usePreventRemove, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { useNavigations } from './useNavigations';

/** The ways one screen back: by the arrow, a swipe or the phone's button. */
const BACK = ['GO_BACK', 'POP'];

/** Asks whoever goes back and would lose something. */
export const useLeaving = (wouldLose: boolean) => {
  const { navigation } = useNavigations();
  const { key } = useRoute();
  const isDone = useRef(false);
  const [held, setHeld] = useState<NavigationAction>();
  usePreventRemove(wouldLose, ({ data: { action } }) => {
    if (isDone.current || !BACK.includes(action.type)) navigation.dispatch(action);
    else setHeld(action);
  });
  return {
    isAsked: held !== undefined,
    stay: () => setHeld(undefined),
    leave: () => {
      setHeld(undefined);
      if (held) navigation.dispatch(held);
    },
    /** Takes this page away without a question: all is kept. Where the guest has gone on to meanwhile, they stay. */
    finish: () => {
      isDone.current = true;
      navigation.dispatch({ ...StackActions.pop(), source: key, target: navigation.getState().key });
    },
  };
};
