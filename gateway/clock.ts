/** The gateway's own clock: it follows the system's, shifted, or stands still at a moment. */
export class Clock {
  private offset = 0;
  private standing: number | undefined;

  constructor(now?: string) {
    if (now) this.set(now);
  }

  now() {
    return this.standing ?? Date.now() + this.offset;
  }

  /** Stops the clock at this moment. */
  set(moment: string) {
    const time = Date.parse(moment);
    if (Number.isNaN(time)) throw new RangeError(`Not a moment: ${moment}`);
    this.standing = time;
  }

  advance(minutes: number) {
    if (this.standing === undefined) this.offset += minutes * 60_000;
    else this.standing += minutes * 60_000;
  }
}
