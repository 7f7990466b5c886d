interface OpenSheet {
  close: () => void;
  closed: Promise<void>;
}

const openSheets = new Set<OpenSheet>();

/** Call it when a sheet opens, and the returned function when it has gone. */
export const registerSheet = (close: () => void) => {
  let reportClosed = () => {};
  const closed = new Promise<void>((resolve) => {
    reportClosed = resolve;
  });
  const sheet = { close, closed };
  openSheets.add(sheet);
  return () => {
    openSheets.delete(sheet);
    reportClosed();
  };
};

/** Resolves when the sheets that are open now have gone. */
export const waitForOpenSheets = () => Promise.all([...openSheets].map(({ closed }) => closed));

/** Makes room for a question that the user did not open. Resolves when no sheet is left. */
export const closeOpenSheets = () => {
  const allClosed = waitForOpenSheets();
  for (const { close } of [...openSheets]) close();
  return allClosed;
};
