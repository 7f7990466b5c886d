import type { ApiPlain, ApiResponse, ApiSuccess } from '@/types/envelope';

/*
 * Validates every answer on arrival, so that the rest of the app can rely on its types. A value that is missing or
 * malformed costs no more than the record it belongs to:
 *
 *     const store = record<StoreLocation>({ vxltId: text, city: '', labels: [{ key: text, value: text }], … });
 *
 * Without a city the restaurant gets an empty one. A label that cannot be read is left out. Without an id there is no
 * restaurant.
 */

/** The result for a value that cannot be read. A record that needs the value cannot be read either. */
const NOTHING = Symbol('nothing');

/** Reads a required value. */
export type Reader<T> = (value: unknown) => T | typeof NOTHING;

/** How to read each field of a record. Use `maybe` for optional fields. */
export type Fields<T> = {
  [Name in keyof T]-?: undefined extends T[Name] ? Reader<T[Name]> : Reader<T[Name]> | StandIn<T[Name]>;
};

/** The default for a missing or malformed value: `''`, `0`, `false`, `{…}`, or `[entry]` for an empty list. */
type StandIn<T> = T extends string | number | boolean
  ? T
  : T extends readonly (infer Entry)[]
    ? readonly [Kind<Entry>]
    : T extends object
      ? Fields<T>
      : never;

/** How to read an entry of a list. */
type Kind<T> = Reader<T> | (T extends object ? Fields<T> : never);

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Accepts numbers too, because services mix up numbers and texts. */
export const wording: Reader<string> = (value) =>
  typeof value === 'string' ? value : typeof value === 'number' ? String(value) : NOTHING;

/** A text that is not empty. */
export const text = <T extends string>(value: unknown) =>
  value === '' ? NOTHING : (wording(value) as T | typeof NOTHING);

export const number: Reader<number> = (value) => {
  const counted = typeof value === 'string' && value.trim() !== '' ? Number(value) : value;
  return typeof counted === 'number' && Number.isFinite(counted) ? counted : NOTHING;
};

/** Some services send flags as texts. */
export const flag = <T extends boolean>(value: unknown) => {
  const meant = value === 'true' || (value === 'false' ? false : value);
  return typeof meant === 'boolean' ? (meant as T) : NOTHING;
};

/** A time of day, "HH:mm". */
export const hour: Reader<string> = (value) =>
  typeof value === 'string' && /^([01]\d|2[0-3]):[0-5]\d$/.test(value) ? value : NOTHING;

const or = <T, Else>(value: T | typeof NOTHING, other: Else) => (value === NOTHING ? other : value);

/** An optional value. */
export const maybe =
  <T>(read: Reader<T>): Reader<T | undefined> =>
  (value) =>
    or(read(value), undefined);

/** A value that may be null. */
export const orNull =
  <T>(read: Reader<T>): Reader<T | null> =>
  (value) =>
    or(read(value), null);

/**
 * A list without the entries that cannot be read. If none can be read, the list itself counts as unreadable, not as
 * empty.
 */
export const list = <T>(kind: Kind<T>): Reader<T[]> => {
  const read = readerOf(kind);
  return (value) => {
    if (!Array.isArray(value)) return NOTHING;
    const entries = value.map(read).filter((entry): entry is T => entry !== NOTHING);
    return entries.length || !value.length ? entries : NOTHING;
  };
};

/** The same for records by their ids. */
export const byId = <T>(kind: Kind<T>): Reader<Record<string, T>> => {
  const read = readerOf(kind);
  return (value) => {
    if (!isRecord(value)) return NOTHING;
    const given = Object.entries(value).map(([id, entry]) => [id, read(entry)] as const);
    const entries = given.filter((entry): entry is [string, T] => entry[1] !== NOTHING);
    return entries.length || !given.length ? Object.fromEntries(entries) : NOTHING;
  };
};

/** One of several kinds of records, which differ in the field `name`. Unknown kinds are unreadable. */
export const oneOf =
  <T extends object>(name: keyof T & string, kinds: { readonly [kind: string]: Reader<T> }): Reader<T> =>
  (value) => {
    const kind = isRecord(value) ? kinds[String(value[name])] : undefined;
    return kind ? kind(value) : NOTHING;
  };

/** The services spell this flag in two ways. */
const otherSpelling: Partial<Record<string, string>> = { isavailable: 'isAvailable', isAvailable: 'isavailable' };

/** Changes the record in place: a menu has thousands of fields, and few of them are wrong. */
export const record = <T extends object>(fields: Fields<T>): Reader<T> => {
  const readers = Object.entries(fields).map(
    ([name, field]) => [name, otherSpelling[name], fieldReader(field)] as const,
  );
  return (value) => {
    if (!isRecord(value)) return NOTHING;
    for (const [name, other, read] of readers) {
      const part = read(other && value[name] === undefined ? value[other] : value[name]);
      if (part === NOTHING) return NOTHING;
      if (part !== value[name]) value[name] = part;
    }
    return value as T;
  };
};

const readerOf = <T>(kind: Kind<T>) =>
  (typeof kind === 'function' ? kind : record(kind as Fields<object>)) as Reader<T>;

const fieldReader = (field: unknown): Reader<unknown> => {
  if (typeof field === 'function') return field as Reader<unknown>;
  if (Array.isArray(field)) return withStandIn(list(field[0]), []);
  if (typeof field === 'string') return withStandIn(wording, field);
  if (typeof field === 'number') return withStandIn(number, field);
  if (typeof field === 'boolean') return withStandIn(flag, field);
  const read = record(field as Fields<object>);
  return (value) => read(isRecord(value) ? value : {});
};

const withStandIn =
  <T>(read: Reader<T>, standIn: T): Reader<T> =>
  (value) =>
    or(read(value), standIn);

/** The value as read, or undefined if it cannot be read. */
export const readValue = <T>(reader: Reader<T>, value: unknown) => or(reader(value), undefined);

/** Reads the data of an answer. Data that cannot be read counts as no answer. */
export const read = async <T, Missing extends undefined>(
  reader: Reader<T>,
  call: Promise<ApiResponse<unknown> | Missing>,
): Promise<ApiResponse<T> | Missing> => {
  const answer = await call;
  if (answer?.data === undefined) return answer as ApiPlain | Missing;
  const data = reader(answer.data);
  return data === NOTHING ? { code: '', message: '' } : { ...(answer as ApiSuccess<unknown>), data };
};
