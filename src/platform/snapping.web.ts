/** The browser brings the edge of a child to rest, not a distance. */
export const snapping = (_step: number, margin: number): object => ({
  pagingEnabled: true,
  style: { scrollPaddingLeft: margin },
});
