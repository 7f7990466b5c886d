/** The result of an operation. */
export type Outcome<T = void> = { ok: true; value: T } | { ok: false; code: string; message: string };
