/** What screens show of something that outlives them, such as a message on its way. */
export abstract class ViewStore<View extends object> {
  private readonly readers = new Set<() => void>();
  private readonly watchers = new Set<() => void>();

  constructor(protected view: View) {}

  getView = (): View => this.view;

  /** For whoever draws what became of it: their user has read it then. */
  subscribe = (reader: () => void) => {
    if (!this.isShown()) this.onShown?.();
    this.readers.add(reader);
    return () => {
      this.readers.delete(reader);
      if (!this.isShown()) this.onHidden?.();
    };
  };

  /** For whoever merely follows it, such as to wait until nothing is on its way. */
  watch = (watcher: () => void) => {
    this.watchers.add(watcher);
    return () => void this.watchers.delete(watcher);
  };

  /** The first reader has come. */
  protected onShown?(): void;

  /** The last reader has gone. */
  protected onHidden?(): void;

  protected isShown = (): boolean => this.readers.size > 0;

  /** Nobody is told of what stands there already. An empty change tells of a view that was set by hand. */
  protected show(change: Partial<View>): void {
    const names = Object.keys(change) as (keyof View)[];
    if (names.length > 0 && names.every((name) => Object.is(change[name], this.view[name]))) return;
    this.view = { ...this.view, ...change };
    for (const tell of this.readers) tell();
    for (const tell of this.watchers) tell();
  }
}
