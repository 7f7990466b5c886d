/**
 * For questions of which only the last one counts, such as a search while somebody types. Call it when asking; what it
 * gives tells, once the answer is there, whether that is still wanted:
 *
 *     const isLatest = ask();
 *     const stores = await search(text);
 *     if (isLatest()) show(stores);
 */
export const latest = () => {
  let asked = 0;
  return () => {
    const question = ++asked;
    return () => question === asked;
  };
};
