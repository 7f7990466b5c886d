let write = async () => {};

/** Connects `saveStateNow` with the persistor. */
export const connectSaveStateNow = (flush: () => Promise<void>) => {
  write = flush;
};

/** Writes pending changes to the device now, before a step that must not be forgotten. */
export const saveStateNow = () => write();
