import { ViewStore } from './ViewStore';

interface Running {
  /** The name of the action on its way. */
  running?: string;
}

/** Runs one action at a time, and outlives the screens: a user who comes back sees it, and can't start it again. */
export class ActionStore<View extends Running = Running> extends ViewStore<View> {
  /** Notes the action at the tap, before the first wait. Any other is dropped until it has ended. */
  run = async (name: NonNullable<View['running']>, action: () => Promise<unknown>): Promise<void> => {
    if (this.view.running !== undefined) return;
    this.showRunning(name);
    try {
      await action();
    } finally {
      this.showRunning(undefined);
      this.onEnd?.();
    }
  };

  /** Waits until nothing is on its way. */
  idle = (): Promise<void> =>
    new Promise((resolve) => {
      const look = () => {
        if (this.view.running !== undefined) return;
        stop();
        resolve();
      };
      const stop = this.watch(look);
      look();
    });

  /** Called after each action. */
  protected onEnd?(): void;

  private showRunning(running: View['running']): void {
    this.show({ running } as Partial<View>);
  }
}
