/**
 * For steps that must not overtake one another. What it gives lets a step begin when those before it have ended, however
 * they did. A step that waits for another one of the same row waits for ever.
 */
export const inTurn = () => {
  let last: Promise<unknown> = Promise.resolve();
  return <T>(step: () => Promise<T>): Promise<T> => {
    const turn = last.then(step);
    last = turn.catch(() => {});
    return turn;
  };
};
