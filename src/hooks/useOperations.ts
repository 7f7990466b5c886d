import { useState } from 'react';
import { operationOutcome } from '@/store/operation';
import type { AppDispatch, RootState } from '@/store/state';
import type { Outcome } from '@/types/outcome';
import { useAppDispatch } from './store';

type Operation = (...args: never[]) => (dispatch: AppDispatch, getState: () => RootState, extra: undefined) => unknown;

type Answer<Dispatched> = Dispatched extends { unwrap: () => Promise<infer T> } ? Promise<Outcome<T>> : Dispatched;

type Calls<Operations extends Record<string, Operation>> = {
  [Name in keyof Operations]: (
    ...args: Parameters<Operations[Name]>
  ) => Answer<ReturnType<ReturnType<Operations[Name]>>>;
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
      (...args: never[]) => {
        const answer = dispatch(operation(...args));
        return isUnwrappable(answer) ? operationOutcome(answer) : answer;
      };
    return Object.fromEntries(Object.entries(operations).map(([name, operation]) => [name, call(operation)]));
  });
  return calls as Calls<Operations>;
};

const isUnwrappable = (answer: unknown): answer is Parameters<typeof operationOutcome>[0] =>
  typeof answer === 'object' && answer !== null && 'unwrap' in answer;
