/** Phones render beside JavaScript, so there is nothing to wait for. */
export const afterDrawing = async () => {};
