const MONTH = 30 * 24 * 60 * 60_000;

/** Where the phone is, and in which time zone its script engine counts, which it shares with this process. */
export class TimeZone {
  private place = process.env.TZ;
  /** Moments whose hours the engine has computed: it answers for those around them by itself. */
  private computed: number[] = [];

  /** Somebody travels. */
  enter(place: string) {
    this.place = place;
  }

  /** An engine starts in the zone of its place. */
  begin() {
    this.computed = [];
    process.env.TZ = this.place;
  }

  /** Only when it computes an hour it hears of a new zone. */
  readonly ask = (moment: number) => {
    if (this.computed.some((one) => Math.abs(one - moment) < MONTH)) return;
    this.computed.push(moment);
    process.env.TZ = this.place;
  };
}
