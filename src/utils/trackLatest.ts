/**
 * For requests of which only the last one counts, such as a search while the user types. Call it when sending a
 * request. The returned function says whether that request is still the latest:
 *
 *     const isLatest = startRequest();
 *     const stores = await search(text);
 *     if (isLatest()) show(stores);
 */
export const trackLatest = () => {
  let lastRequest = 0;
  return () => {
    const request = ++lastRequest;
    return () => request === lastRequest;
  };
};
