/**
 * Loads the remote configuration, a text for each key. Calls during a request, or within three seconds after it, share
 * its answer. Failures are not cached.
 */
export const fetchConfig = (address: string): Promise<Record<string, string>> => {
  if (lastRequest?.address === address && performance.now() < lastRequest.freshUntil) return lastRequest.answer;
  const request = { address, answer: download(address), freshUntil: Number.POSITIVE_INFINITY };
  lastRequest = request;
  const keepFor = (time: number) => () => {
    request.freshUntil = performance.now() + time;
  };
  void request.answer.then(keepFor(MINIMUM_INTERVAL), keepFor(0));
  return request.answer;
};

/** For tests: the next call loads it again. */
export const clearConfigCache = () => {
  lastRequest = undefined;
};

const MINIMUM_INTERVAL = 3000;
const TIME_LIMIT = 10_000;

let lastRequest: { address: string; answer: Promise<Record<string, string>>; freshUntil: number } | undefined;

const download = async (address: string): Promise<Record<string, string>> => {
  const answer = await fetch(address, { signal: AbortSignal.timeout(TIME_LIMIT) });
  if (!answer.ok) throw new Error(`The remote configuration answered ${answer.status}.`);
  const values: Record<string, unknown> = await answer.json();
  return Object.fromEntries(
    Object.entries(values).filter((entry): entry is [string, string] => typeof entry[1] === 'string'),
  );
};
