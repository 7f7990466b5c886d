/** The browser snaps to the edges of children, not to distances. */
export const snappingProps = (_step: number, margin: number): object => ({
  pagingEnabled: true,
  style: { scrollPaddingLeft: margin },
});
