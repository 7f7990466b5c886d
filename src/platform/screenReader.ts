/** Phones tell by themselves that another page or a sheet has come; only the browser needs to be helped. */
export const announcePage = (): void => {};

export const announceSheet = (_titleId: string): void => {};
