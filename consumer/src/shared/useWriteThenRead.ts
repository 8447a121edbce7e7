import { isDefiniteRefusal, isOutcomeOpen, useOneAction } from '@marevo/ui/writes';
import { useRef, useState } from 'react';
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
}

type Try<Data> = Pick<Write<Data, never>, 'isDone' | 'onDone'>;

const orderFailure = (error: unknown) => serverMessage(error, 'That did not work. Try again.');

/** For small writes whose outcome shows in the next read: one at a time, and each is followed by that read. */
export function useWriteThenRead<Data>(read: () => Promise<{ data: Data | undefined }>, failureText = orderFailure) {
  const { running, busy, run } = useOneAction();
  const [problem, setProblem] = useState<string>();
  const unclear = useRef(new Map<string, Try<Data>>());

  /** Whether an earlier try has arrived; undefined while nobody knows. */
  const hasArrived = async (once: string): Promise<boolean | undefined> => {
    const earlier = unclear.current.get(once);
    if (!earlier) return false;
    const { data } = await read();
    const arrived = data === undefined ? undefined : earlier.isDone(data);
    if (arrived !== undefined) unclear.current.delete(once);
    if (arrived) earlier.onDone?.();
    return arrived;
  };

  const write = <Answer>({ name = 'write', once, send, isDone, onDone }: Write<Data, Answer>) =>
    void run(name, async () => {
      // A second failure with the same words is news too.
      setProblem(undefined);
      const arrivedBefore = once !== undefined && (await hasArrived(once));
      if (arrivedBefore === undefined) setProblem(failureText(undefined));
      if (arrivedBefore !== false) return;
      let answer: Answer;
      try {
        answer = await send();
      } catch (error) {
        const failure = failureText(error);
        const isOpen = isOutcomeOpen(error);
        if (!isOpen) setProblem(failure);
        // Refused on the phone, which is offline: nothing was sent, and nothing can be read.
        if (!isOpen && !isDefiniteRefusal(error)) return;
        const { data } = await read();
        const arrived = isOpen && (data === undefined ? undefined : isDone(data));
        setProblem(arrived ? undefined : failure);
        if (arrived) onDone?.();
        if (arrived === undefined && once !== undefined) unclear.current.set(once, { isDone, onDone });
        return;
      }
      onDone?.(answer);
      await read();
    });

  return { running, busy, problem, write };
}
