/** One start state and all that has happened since. Worlds know nothing of each other. */
export class World {
  private aheadMs = 0;

  readonly openedAt = this.timeIn(0);

  constructor(readonly id: string) {}

  /** The world's time in ms. It may run ahead of the real clock, so that nobody waits for an expiry. */
  now(): number {
    return Date.now() + this.aheadMs;
  }

  /** The time this many seconds from now (or ago, below 0), as answers write it. */
  timeIn(seconds: number): string {
    return new Date(this.now() + seconds * 1000).toISOString();
  }

  skip(seconds: number): void {
    this.aheadMs += seconds * 1000;
  }
}

/** A place for records of one kind: each world gets its own on first use. */
export function stateOf<State>(create: () => State): (world: World) => State {
  const states = new WeakMap<World, State>();
  return (world) => {
    const known = states.get(world);
    if (known !== undefined) return known;
    const created = create();
    states.set(world, created);
    return created;
  };
}
