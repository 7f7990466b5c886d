interface OpenSheet {
  close: () => void;
  closed: Promise<void>;
  /** The navigation object of the page that shows it. */
  page?: object;
}

const openSheets = new Set<OpenSheet>();

/** Call it when a sheet opens, and the returned function when it has gone. */
export const registerSheet = (close: () => void, page?: object) => {
  let reportClosed = () => {};
  const closed = new Promise<void>((resolve) => {
    reportClosed = resolve;
  });
  const sheet = { close, closed, page };
  openSheets.add(sheet);
  return () => {
    openSheets.delete(sheet);
    reportClosed();
  };
};

export const isAnySheetOpen = () => openSheets.size > 0;

/** Resolves when the sheets that are open now have gone. */
export const waitForOpenSheets = () => Promise.all([...openSheets].map(({ closed }) => closed));

/**
 * Makes room for something that the user did not open in the app: closes all sheets, or only those of one page. Resolves
 * when they have gone.
 */
export const closeOpenSheets = (page?: object) => {
  const sheets = [...openSheets].filter((sheet) => !page || sheet.page === page);
  for (const { close } of sheets) close();
  return Promise.all(sheets.map(({ closed }) => closed));
};
