/** The gateway's clock. It runs with the system's clock until `set` stops it. */
export class Clock {
  private offset = 0;
  private stoppedAt: number | undefined;

  constructor(now?: string) {
    if (now) this.set(now);
  }

  now() {
    return this.stoppedAt ?? Date.now() + this.offset;
  }

  /** Stops the clock at `moment`. */
  set(moment: string) {
    const time = Date.parse(moment);
    if (Number.isNaN(time)) throw new RangeError(`Not a date: ${moment}`);
    this.stoppedAt = time;
  }

  advance(minutes: number) {
    if (this.stoppedAt === undefined) this.offset += minutes * 60_000;
    else this.stoppedAt += minutes * 60_000;
  }
}
