let write = async () => {};

/** The persistor says how the state gets onto the device. */
export const writeBy = (flush: () => Promise<void>) => {
  write = flush;
};

/** Has what changed written at once, before a step that must not be forgotten. */
export const writeNow = () => write();
