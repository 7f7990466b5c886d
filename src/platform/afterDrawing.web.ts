/** Lets the browser draw the last change before longer work starts. */
export const afterDrawing = () => new Promise<void>((done) => setTimeout(done));
