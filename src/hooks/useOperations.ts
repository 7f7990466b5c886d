import { useState } from 'react';
import type { AppDispatch, RootState } from '@/store/state';
import { useAppDispatch } from './store';

type Operation = (...args: never[]) => (dispatch: AppDispatch, getState: () => RootState, extra: undefined) => unknown;

type Calls<Operations extends Record<string, Operation>> = {
  [Name in keyof Operations]: (...args: Parameters<Operations[Name]>) => ReturnType<ReturnType<Operations[Name]>>;
};

/**
 * Functions that call these operations and return their answers, mostly an `Outcome`. They stay the same at each
 * render:
 *
 *     export const useCart = () => useOperations({ addDishToCart, addTip });
 */
export const useOperations = <Operations extends Record<string, Operation>>(operations: Operations) => {
  const dispatch = useAppDispatch();
  const [calls] = useState(() => {
    const call =
      (operation: Operation) =>
      (...args: never[]) =>
        dispatch(operation(...args));
    return Object.fromEntries(Object.entries(operations).map(([name, operation]) => [name, call(operation)]));
  });
  return calls as Calls<Operations>;
};
