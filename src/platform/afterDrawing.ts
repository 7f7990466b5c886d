/** A phone draws beside the app's code: nothing need wait. */
export const afterDrawing = async () => {};
