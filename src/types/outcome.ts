/** What an operation gives its caller: the value, or why not. */
export type Outcome<T = void> = { ok: true; value: T } | { ok: false; code: string; message: string };
