/** What screens show of something that outlives them, such as a message on its way. */
export abstract class ViewStore<View extends object> {
  private readonly readers = new Set<() => void>();
  private readonly watchers = new Set<() => void>();

  constructor(protected view: View) {}

  getView = (): View => this.view;

  /** For a screen that draws the view: its user has then read what became of the work. */
  subscribe = (reader: () => void) => {
    if (!this.isShown()) this.onShown?.();
    this.readers.add(reader);
    return () => {
      this.readers.delete(reader);
      if (!this.isShown()) this.onHidden?.();
    };
  };

  /** For code that only follows the view, such as to wait until nothing is on its way. */
  watch = (watcher: () => void) => {
    this.watchers.add(watcher);
    return () => void this.watchers.delete(watcher);
  };

  /** The first reader has come. */
  protected onShown?(): void;

  /** The last reader has gone. */
  protected onHidden?(): void;

  protected isShown = (): boolean => this.readers.size > 0;

  /** Tells nobody if the change brings nothing new. An empty change tells everybody, after the view was set by hand. */
  protected show(change: Partial<View>): void {
    const names = Object.keys(change) as (keyof View)[];
    if (names.length > 0 && names.every((name) => Object.is(change[name], this.view[name]))) return;
    this.view = { ...this.view, ...change };
    for (const tell of this.readers) tell();
    for (const tell of this.watchers) tell();
  }
}
