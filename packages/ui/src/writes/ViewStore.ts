/** What screens show of something that outlives them, such as a message on its way. */
export abstract class ViewStore<View extends object> {
  private readonly listeners = new Set<() => void>();

  constructor(protected view: View) {}

  getView = (): View => this.view;

  subscribe = (listener: () => void) => {
    if (!this.isShown()) this.onShown?.();
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
      if (!this.isShown()) this.onHidden?.();
    };
  };

  /** The first screen has come. */
  protected onShown?(): void;

  /** The last screen has gone. */
  protected onHidden?(): void;

  protected isShown = (): boolean => this.listeners.size > 0;

  protected show(change: Partial<View>): void {
    this.view = { ...this.view, ...change };
    for (const listener of this.listeners) listener();
  }
}
