/** What the app sends to its telemetry services, kept in memory. */
export type Channel = 'analytics' | 'monitoring' | 'replay' | 'surveys' | 'attribution' | 'experiments';

export interface RecordedEntry {
  channel: Channel;
  name: string;
  data?: unknown;
}

/** Never throws and keeps no secrets: fields with a secret's name get the value "***". */
export const record = (channel: Channel, name: string, data?: unknown) => {
  entries.push(data === undefined ? { channel, name } : { channel, name, data: safeCopy(data) });
  if (entries.length > LIMIT) entries.shift();
};

/** For tests: everything that was sent, or what went to one service. */
export const recordedEntries = (channel?: Channel): RecordedEntry[] =>
  entries.filter((entry) => !channel || entry.channel === channel);

/** For tests: clears the record. */
export const clearRecordedEntries = () => {
  entries.length = 0;
};

const LIMIT = 500;
const entries: RecordedEntry[] = [];

const SECRET = /token|password|passcode|secret|credential|authorization|cvv|cvc|cardnumber|encryptedkey/;
/** Matched as a whole word, because "pin" is also part of "shipping". */
const SECRET_WORD = /(^|_)pin(_|$)/;

/** Caches the result, because the same few names come again and again. */
const secretNames = new Map<string, boolean>();

export const isSecretName = (key: string) => {
  const cached = secretNames.get(key);
  if (cached !== undefined) return cached;
  const words = key
    .replace(/([a-z\d])([A-Z])/g, '$1_$2')
    .replace(/[^a-zA-Z\d]+/g, '_')
    .toLowerCase();
  const isSecret = SECRET.test(words.replaceAll('_', '')) || SECRET_WORD.test(words);
  secretNames.set(key, isSecret);
  return isSecret;
};

const safeCopy = (data: unknown): unknown => {
  try {
    return JSON.parse(JSON.stringify(data, (key, value) => (isSecretName(key) ? '***' : value)));
  } catch {
    return '(not recordable)';
  }
};
