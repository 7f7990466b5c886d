import type { ReactNode } from 'react';
import { Provider, useStore } from 'react-redux';
import type { RootState } from '@/store/state';

interface Props {
  state: RootState | undefined;
  children: ReactNode;
}

/** Draws what is in it from a former `state`, as long as there is one. What is done there reaches the store all the same. */
export const StateAt = ({ state, children }: Props) => {
  const store = useStore<RootState>();
  const still = state && { ...store, getState: () => state, subscribe: () => () => {} };
  return <Provider store={still ?? store}>{children}</Provider>;
};
