/** Resolves with the result of `work`, or rejects after `limit` milliseconds. */
export const withTimeLimit = <T>(work: Promise<T>, limit: number): Promise<T> => {
  let timer: ReturnType<typeof setTimeout>;
  const timeout = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error(`No answer within ${limit} ms`)), limit);
  });
  return Promise.race([work, timeout]).finally(() => clearTimeout(timer));
};
