/** What comes next takes the browser a moment: what has changed, often by a press, is drawn first. */
export const afterDrawing = () => new Promise<void>((done) => setTimeout(done));
