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

/** Makes room for a question that the user did not open. Resolves when no sheet is left. */
export const closeOpenSheets = async () => {
  const sheets = [...openSheets];
  for (const { close } of sheets) close();
  await Promise.all(sheets.map(({ closed }) => closed));
};
