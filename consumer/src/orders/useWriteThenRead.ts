import { isOutcomeOpen, useOneAction } from '@marevo/ui/writes';
import { useState } from 'react';
import { serverMessage } from '../api/serverMessage';

interface Write<Data, Answer> {
  /** Tells which button spins, where there are several. */
  name?: string;
  send: () => Promise<Answer>;
  /** Whether what was read afterwards shows the write: its answer may have been lost. */
  isDone: (data: Data) => boolean;
  /** After a success; without an answer where that was lost. */
  onDone?: (answer?: Answer) => void;
}

const orderFailure = (error: unknown) => serverMessage(error, 'That did not work. Try again.');

/** For small writes whose outcome shows in the next read: one at a time, and each is followed by that read. */
export function useWriteThenRead<Data>(read: () => Promise<{ data: Data | undefined }>, failureText = orderFailure) {
  const { running, busy, run } = useOneAction();
  const [problem, setProblem] = useState<string>();

  const write = <Answer>({ name = 'write', send, isDone, onDone }: Write<Data, Answer>) =>
    void run(name, async () => {
      let answer: Answer;
      try {
        answer = await send();
      } catch (error) {
        const failure = failureText(error);
        if (!isOutcomeOpen(error)) setProblem(failure);
        const { data } = await read();
        const arrived = isOutcomeOpen(error) && data !== undefined && isDone(data);
        setProblem(arrived ? undefined : failure);
        if (arrived) onDone?.();
        return;
      }
      setProblem(undefined);
      onDone?.(answer);
      await read();
    });

  return { running, busy, problem, write };
}
