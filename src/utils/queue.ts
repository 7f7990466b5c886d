/**
 * Runs steps one after another, in the order of the calls. A step starts when the previous ones have ended, even if
 * they failed. A step must not wait for another step of the same queue.
 */
export const createQueue = () => {
  let last: Promise<unknown> = Promise.resolve();
  return <T>(step: () => Promise<T>): Promise<T> => {
    const result = last.then(step);
    last = result.catch(() => {});
    return result;
  };
};
