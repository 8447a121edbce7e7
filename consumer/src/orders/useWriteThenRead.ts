import { isOutcomeOpen, useOneAction } from '@marevo/ui/writes';
import { useState } from 'react';
import { serverMessage } from '../api/serverMessage';

interface Write<Data> {
  send: () => Promise<unknown>;
  /** Whether what was read afterwards shows the write: its answer may have been lost. */
  isDone: (data: Data) => boolean;
}

/** For small writes whose outcome shows in the next read: one at a time, and each is followed by that read. */
export function useWriteThenRead<Data>(read: () => Promise<{ data: Data | undefined }>) {
  const { busy, run } = useOneAction();
  const [problem, setProblem] = useState<string>();

  const write = ({ send, isDone }: Write<Data>) =>
    void run('write', async () => {
      try {
        await send();
      } catch (error) {
        const failure = serverMessage(error, 'That did not work. Try again.');
        if (!isOutcomeOpen(error)) setProblem(failure);
        const { data } = await read();
        setProblem(isOutcomeOpen(error) && data !== undefined && isDone(data) ? undefined : failure);
        return;
      }
      setProblem(undefined);
      await read();
    });

  return { busy, problem, write };
}
