import { ViewStore } from './ViewStore';

interface Running {
  /** The name of the action on its way. */
  running?: string;
}

/** Runs one action at a time, and outlives the screens: whoever comes back sees what is on its way, and can't do it again. */
export class ActionStore<View extends Running = Running> extends ViewStore<View> {
  /** Taken at the tap, before the first wait. Another one meanwhile is dropped. */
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
