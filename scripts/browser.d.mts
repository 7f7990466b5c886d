export const onPath: (program: string) => boolean;
export const findBrowser: () => string | undefined;
