import type { AsyncThunkAction } from '@reduxjs/toolkit';
import { type Config, outcomeOf } from '@/store/operation';
import { useAppDispatch } from './store';

/** Makes of an operation a function that gives how it ended. */
export const useOutcomes = () => {
  const dispatch = useAppDispatch();
  return <T, Argument, Given extends unknown[]>(
    operation: (...given: Given) => AsyncThunkAction<T, Argument, Config>,
  ) =>
    (...given: Given) =>
      outcomeOf(dispatch(operation(...given)));
};
