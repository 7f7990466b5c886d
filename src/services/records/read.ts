import type { ApiResponse, ApiStatus, ApiSuccess } from '@/types/envelope';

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
const UNREADABLE = Symbol('unreadable');

/** Reads a required value. */
export type Reader<T> = (value: unknown) => T | typeof UNREADABLE;

/** How to read each field of a record. Use `optional` for optional fields. */
export type Fields<T> = {
  [Name in keyof T]-?: undefined extends T[Name] ? Reader<T[Name]> : Reader<T[Name]> | Default<T[Name]>;
};

/** The default for a missing or malformed value: `''`, `0`, `false`, `{…}`, or `[entry]` for an empty list. */
type Default<T> = T extends string | number | boolean
  ? T
  : T extends readonly (infer Entry)[]
    ? readonly [Schema<Entry>]
    : T extends object
      ? Fields<T>
      : never;

/** How to read an entry of a list. */
type Schema<T> = Reader<T> | (T extends object ? Fields<T> : never);

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Accepts numbers too, because services mix up numbers and texts. */
export const textOrEmpty: Reader<string> = (value) =>
  typeof value === 'string' ? value : typeof value === 'number' ? String(value) : UNREADABLE;

/** A text that is not empty. */
export const text = <T extends string>(value: unknown) =>
  value === '' ? UNREADABLE : (textOrEmpty(value) as T | typeof UNREADABLE);

export const number: Reader<number> = (value) => {
  const parsed = typeof value === 'string' && value.trim() !== '' ? Number(value) : value;
  return typeof parsed === 'number' && Number.isFinite(parsed) ? parsed : UNREADABLE;
};

/** Some services send flags as texts. */
export const flag = <T extends boolean>(value: unknown) => {
  const parsed = value === 'true' || (value === 'false' ? false : value);
  return typeof parsed === 'boolean' ? (parsed as T) : UNREADABLE;
};

/** A time of day, "HH:mm". Seconds are left out, and "24:00" is read as midnight. */
export const hour: Reader<string> = (value) => {
  const [, time] = /^((?:[01]\d|2[0-3]):[0-5]\d|24:00)(?::\d\d)?$/.exec(String(value)) ?? [];
  return time?.replace(/^24/, '00') ?? UNREADABLE;
};

const orElse = <T, Else>(value: T | typeof UNREADABLE, fallback: Else) => (value === UNREADABLE ? fallback : value);

/** An optional value. */
export const optional =
  <T>(read: Reader<T>): Reader<T | undefined> =>
  (value) =>
    orElse(read(value), undefined);

/** A value that may be null. */
export const nullable =
  <T>(read: Reader<T>): Reader<T | null> =>
  (value) =>
    orElse(read(value), null);

/**
 * A list without the entries that cannot be read. If none can be read, the list itself counts as unreadable, not as
 * empty.
 */
export const list = <T>(schema: Schema<T>): Reader<T[]> => {
  const read = readerOf(schema);
  return (value) => {
    if (!Array.isArray(value)) return UNREADABLE;
    const entries = value.map(read).filter((entry): entry is T => entry !== UNREADABLE);
    return entries.length || !value.length ? entries : UNREADABLE;
  };
};

/** The same for records by their ids. */
export const byId = <T>(schema: Schema<T>): Reader<Record<string, T>> => {
  const read = readerOf(schema);
  return (value) => {
    if (!isRecord(value)) return UNREADABLE;
    const allEntries = Object.entries(value).map(([id, entry]) => [id, read(entry)] as const);
    const entries = allEntries.filter((entry): entry is [string, T] => entry[1] !== UNREADABLE);
    return entries.length || !allEntries.length ? Object.fromEntries(entries) : UNREADABLE;
  };
};

/** One of several kinds of records, which differ in the field `name`. Unknown kinds are unreadable. */
export const oneOf =
  <T extends object>(name: keyof T & string, kinds: { readonly [kind: string]: Reader<T> }): Reader<T> =>
  (value) => {
    const kind = isRecord(value) ? kinds[String(value[name])] : undefined;
    return kind ? kind(value) : UNREADABLE;
  };

/** The services spell this flag in two ways. */
const otherSpelling: Partial<Record<string, string>> = { isavailable: 'isAvailable', isAvailable: 'isavailable' };

/** Reads a record. Only the given fields are kept: any other may differ at each read, although nothing has changed. */
export const record = <T extends object>(fields: Fields<T>): Reader<T> => {
  const readers = Object.entries(fields).map(
    ([name, field]) => [name, otherSpelling[name], fieldReader(field)] as const,
  );
  return (value) => {
    if (!isRecord(value)) return UNREADABLE;
    const known: Record<string, unknown> = {};
    for (const [name, otherName, read] of readers) {
      const fieldValue = read(otherName && value[name] === undefined ? value[otherName] : value[name]);
      if (fieldValue === UNREADABLE) return UNREADABLE;
      known[name] = fieldValue;
    }
    return known as T;
  };
};

const readerOf = <T>(schema: Schema<T>) =>
  (typeof schema === 'function' ? schema : record(schema as Fields<object>)) as Reader<T>;

const fieldReader = (field: unknown): Reader<unknown> => {
  if (typeof field === 'function') return field as Reader<unknown>;
  if (Array.isArray(field)) return withDefault(list(field[0]), []);
  if (typeof field === 'string') return withDefault(textOrEmpty, field);
  if (typeof field === 'number') return withDefault(number, field);
  if (typeof field === 'boolean') return withDefault(flag, field);
  const read = record(field as Fields<object>);
  return (value) => read(isRecord(value) ? value : {});
};

const withDefault =
  <T>(read: Reader<T>, defaultValue: T): Reader<T> =>
  (value) =>
    orElse(read(value), defaultValue);

/** The value as read, or undefined if it cannot be read. */
export const readValue = <T>(reader: Reader<T>, value: unknown) => orElse(reader(value), undefined);

/** Reads the data of an answer. Data that cannot be read counts as no answer. */
export const read = async <T, Missing extends undefined>(
  reader: Reader<T>,
  request: Promise<ApiResponse<unknown> | Missing>,
): Promise<ApiResponse<T> | Missing> => {
  const answer = await request;
  if (answer?.data === undefined) return answer as ApiStatus | Missing;
  const data = reader(answer.data);
  return data === UNREADABLE ? { code: '', message: '' } : { ...(answer as ApiSuccess<unknown>), data };
};
