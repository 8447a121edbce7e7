import { isDefiniteRefusal, isOutcomeOpen, ViewStore } from '@marevo/ui/writes';
import { useState, useSyncExternalStore } from 'react';
import { captureSessionGuard } from '../api/clientSession';
import { serverMessage } from '../api/serverMessage';

interface Write<Data, Answer> {
  /** Tells which button spins, where there are several. */
  name?: string;
  /**
   * Names what must not be done twice, such as a report of one problem. While it is unclear whether an earlier try has
   * arrived, the next one of this name looks first.
   */
  once?: string;
  send: () => Promise<Answer>;
  /** Whether what was read afterwards shows the write: its answer may have been lost. Undefined: that can't be told. */
  isDone: (data: Data) => boolean | undefined;
  /** After a success; without an answer where that was lost. */
  onDone?: (answer?: Answer) => void;
  /** What a failure is called, where the writes of a screen differ in it. */
  failureText?: (error: unknown) => string;
}

interface Surroundings<Data> {
  read: () => Promise<{ data: Data | undefined; isError?: boolean }>;
  failureText: (error: unknown) => string;
}

/** After a failed read the last answer is still there, but says nothing of a write. */
const fresh = <Data>({ data, isError }: { data: Data | undefined; isError?: boolean }) => (isError ? undefined : data);

const orderFailure = (error: unknown) => serverMessage(error, 'That did not work. Try again.');

/**
 * For small writes whose outcome shows in the next read: one at a time, and each is followed by that read. With `keptAs`
 * they outlive the screen: whoever comes back finds what is on its way, and can't send it a second time.
 */
export function useWriteThenRead<Data>(read: Surroundings<Data>['read'], failureText = orderFailure, keptAs?: string) {
  const [own] = useState(() => new Writes());
  const writes = keptAs === undefined ? own : keptWrites(keptAs);
  const { running, problem } = useSyncExternalStore(writes.subscribe, writes.getView);
  return {
    running,
    busy: running !== undefined,
    problem,
    /** For a tap. While another write runs, this one is dropped. */
    write: <Answer>(write: Write<Data, Answer>) => void writes.write(write, { read, failureText }),
    /** For what must not be dropped, such as a photo that was just taken: waits for its turn. It never fails. */
    writeNext: <Answer>(write: Write<Data, Answer>) => writes.writeNext(write, { read, failureText }),
  };
}

class Writes extends ViewStore<{ running?: string; problem?: string }> {
  private end: Promise<unknown> = Promise.resolve();
  /** By name, how to know a try that may have arrived. */
  private readonly unclear = new Map<string, (data: never) => boolean | undefined>();

  constructor() {
    super({});
  }

  async write<Data, Answer>(write: Write<Data, Answer>, surroundings: Surroundings<Data>): Promise<void> {
    if (this.view.running !== undefined) return;
    // A second failure with the same words is news too.
    this.show({ running: write.name ?? 'write', problem: undefined });
    this.end = this.perform(write, surroundings).finally(() => this.show({ running: undefined }));
    await this.end;
  }

  async writeNext<Data, Answer>(write: Write<Data, Answer>, surroundings: Surroundings<Data>): Promise<void> {
    const isSameSession = captureSessionGuard();
    while (this.view.running !== undefined) await this.end;
    if (isSameSession()) await this.write(write, surroundings);
  }

  private async perform<Data, Answer>(write: Write<Data, Answer>, surroundings: Surroundings<Data>): Promise<void> {
    const { once, send, isDone, onDone } = write;
    const { read } = surroundings;
    const failureText = write.failureText ?? surroundings.failureText;
    const isSameSession = captureSessionGuard();
    const arrivedBefore = once !== undefined && (await this.hasArrived(once, read));
    if (arrivedBefore === undefined) this.show({ problem: failureText(undefined) });
    if (arrivedBefore) onDone?.();
    if (arrivedBefore !== false || !isSameSession()) return;
    let answer: Answer;
    try {
      answer = await send();
    } catch (error) {
      const problem = failureText(error);
      const isOpen = isOutcomeOpen(error);
      if (!isOpen) this.show({ problem });
      // Refused on the phone, which is offline: nothing was sent, and nothing can be read.
      if (!isOpen && !isDefiniteRefusal(error)) return;
      const data = fresh(await read());
      const arrived = isOpen && (data === undefined ? undefined : isDone(data));
      this.show({ problem: arrived ? undefined : problem });
      if (arrived) onDone?.();
      if (arrived === undefined && once !== undefined) this.unclear.set(once, isDone);
      return;
    }
    onDone?.(answer);
    await read();
  }

  /** Whether an earlier try has arrived; undefined while nobody knows. */
  private async hasArrived<Data>(once: string, read: Surroundings<Data>['read']): Promise<boolean | undefined> {
    const isDone = this.unclear.get(once) as ((data: Data) => boolean | undefined) | undefined;
    if (!isDone) return false;
    const data = fresh(await read());
    const arrived = data === undefined ? undefined : isDone(data);
    if (arrived !== undefined) this.unclear.delete(once);
    return arrived;
  }

  protected override onHidden(): void {
    if (this.view.running === undefined) this.show({ problem: undefined });
  }
}

const kept = new Map<string, Writes>();

function keptWrites(name: string): Writes {
  const writes = kept.get(name) ?? new Writes();
  kept.set(name, writes);
  return writes;
}
