export const doNothing = () => {};

/** An object with the members of `known`. Every other member is a function that does nothing. */
export const stub = (known: object = {}): object =>
  new Proxy(known, { get: (all, name) => (name in all ? Reflect.get(all, name) : doNothing) });
