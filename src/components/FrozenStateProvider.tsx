import type { ReactNode } from 'react';
import { Provider, useStore } from 'react-redux';
import type { RootState } from '@/store/state';

interface Props {
  state: RootState | undefined;
  children: ReactNode;
}

/** While `state` is set, renders its children from that earlier state. Their actions still reach the store. */
export const FrozenStateProvider = ({ state, children }: Props) => {
  const store = useStore<RootState>();
  const frozenStore = state && { ...store, getState: () => state, subscribe: () => () => {} };
  return <Provider store={frozenStore ?? store}>{children}</Provider>;
};
