/** What makes a row that is pushed sideways come to rest at each `step`; `margin` stands before the first. */
export const snapping = (step: number, _margin: number): object => ({
  snapToInterval: step,
  decelerationRate: 'fast',
});
