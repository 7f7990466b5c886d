import { type DependencyList, type EffectCallback, useEffect, useEffectEvent } from 'react';

/**
 * Runs `run` when the component appears, and again whenever one of `values` has changed. `run` sees the latest props
 * and state. What it returns cleans up before the next run:
 *
 *     useOnChange([visit, isMember], () => {
 *       if (visit && isMember) void reload();
 *     });
 */
export const useOnChange = (values: DependencyList, run: EffectCallback) => {
  const runLatest = useEffectEvent(run);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller's values are the dependencies
  useEffect(() => runLatest(), values);
};
