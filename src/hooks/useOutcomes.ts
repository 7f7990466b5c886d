import type { AsyncThunkAction } from '@reduxjs/toolkit';
import { type Config, outcomeOf } from '@/store/operation';
import { useAppDispatch } from './store';

/** Turns an operation into a function that dispatches it and returns its `Outcome`. */
export const useOutcomes = () => {
  const dispatch = useAppDispatch();
  return <T, Argument, Given extends unknown[]>(
    operation: (...given: Given) => AsyncThunkAction<T, Argument, Config>,
  ) =>
    (...given: Given) =>
      outcomeOf(dispatch(operation(...given)));
};
