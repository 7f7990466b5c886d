let write = async () => {};

/** Connects `writeNow` with the persistor. */
export const connectWriteNow = (flush: () => Promise<void>) => {
  write = flush;
};

/** Writes pending changes to the device now, before a step that must not be forgotten. */
export const writeNow = () => write();
