import type { AsyncThunkAction } from '@reduxjs/toolkit';
import { type Config, outcomeOf } from '@/store/operation';
import { useAppDispatch } from './store';

/** Turns an operation into a function that dispatches it and returns its `Outcome`. */
export const useBindOperation = () => {
  const dispatch = useAppDispatch();
  return <T, Argument, Args extends unknown[]>(operation: (...args: Args) => AsyncThunkAction<T, Argument, Config>) =>
    (...args: Args) =>
      outcomeOf(dispatch(operation(...args)));
};
