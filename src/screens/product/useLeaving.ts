import { type NavigationAction, usePreventRemove } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { useNavigations } from '@/hooks/useNavigations';

/** The ways one screen back: by the arrow, a swipe or the phone's button. */
const BACK = ['GO_BACK', 'POP'];

/** Asks whoever goes back and would lose something. */
export const useLeaving = (wouldLose: boolean) => {
  const { navigation } = useNavigations();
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
    /** Goes back without a question: all is kept. */
    finish: () => {
      isDone.current = true;
      navigation.goBack();
    },
  };
};
