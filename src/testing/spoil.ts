/** The path to a field of an answer. "*" stands for all entries of a list, or of an object whose keys are ids. */
export type FieldPath = readonly string[];

/** The field is missing, is null, or has the wrong type. */
export const faults = ['gone', 'null', 'strange'] as const;
export type Fault = (typeof faults)[number];

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

export const fieldPathsOf = (body: unknown): FieldPath[] => {
  if (!isRecord(body)) return [];
  const isList = Array.isArray(body) || Object.keys(body).some((key) => /-\d/.test(key));
  const found = new Map<string, FieldPath>();
  for (const [key, value] of Object.entries(body)) {
    const name = isList ? '*' : key;
    for (const field of [[], ...fieldPathsOf(value)]) found.set([name, ...field].join('.'), [name, ...field]);
  }
  return [...found.values()];
};

/** Damages a field in place. */
export const spoil = (body: unknown, [name, ...rest]: FieldPath, fault: Fault): void => {
  if (typeof body !== 'object' || body === null || name === undefined) return;
  const record = body as Record<string, unknown>;
  for (const key of name === '*' ? Object.keys(record) : [name]) {
    const value = record[key];
    if (rest.length) spoil(value, rest, fault);
    else if (!(key in record)) continue;
    else if (fault === 'gone' && !Array.isArray(body)) delete record[key];
    else if (fault === 'strange') record[key] = typeof value === 'object' ? 'strange' : { strange: true };
    else record[key] = null;
  }
};
