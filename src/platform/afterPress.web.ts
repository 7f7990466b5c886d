/** A request takes the browser a moment: a press that has led to it is answered on the screen first. */
export const afterPress = () => new Promise<void>((done) => setTimeout(done));
