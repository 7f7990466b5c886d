import type { PreparedAnswer, World, WorldOptions } from './world.ts';
import { createWorld } from './world.ts';

/** Changes the values of `target`; null removes one. */
const merge = (target: Record<string, unknown>, changes: Record<string, unknown>) => {
  for (const [key, value] of Object.entries(changes)) {
    if (value === null) delete target[key];
    else target[key] = value;
  }
};

/**
 * What tests and developers may do to the gateway from outside. The app itself never uses it.
 * `current` is the holder of the world, so that a reset can replace it.
 */
export const createControl = (current: { world: World }, options: WorldOptions) => ({
  reset: ({ now }: { now?: string } = {}) => {
    current.world = createWorld({ ...options, now });
  },
  clock: ({ set, advance }: { set?: string; advance?: number }) => {
    if (set) current.world.clock.set(set);
    if (advance) current.world.clock.advance(advance);
  },
  answer: (prepared: PreparedAnswer) => {
    current.world.answers.push({ times: 1, ...prepared });
  },
  flags: (changes: Record<string, unknown>) => merge(current.world.flags, changes),
  config: (changes: Record<string, unknown>) => merge(current.world.configuration, changes),
  requests: () => current.world.requests,
});

export type Control = ReturnType<typeof createControl>;
