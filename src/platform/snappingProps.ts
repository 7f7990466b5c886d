/** The props that make a horizontal list stop at each `step`, after an initial `margin`. */
export const snappingProps = (step: number, _margin: number): object => ({
  snapToInterval: step,
  decelerationRate: 'fast',
});
