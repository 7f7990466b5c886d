/**
 * For requests of which only the last one counts, such as a search while the user types. Call it when sending a
 * request. The returned function says whether that request is still the latest:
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
