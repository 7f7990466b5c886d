export const nothing = () => {};

/** `known`, and under every other name a function that does nothing. */
export const anything = (known: object = {}): object =>
  new Proxy(known, { get: (all, name) => (name in all ? Reflect.get(all, name) : nothing) });
