import type { QueryFunctionContext } from '@tanstack/react-query';
import { inTurn } from '../offline/inTurn';

/**
 * Reads something for a row of a list, after all that was asked for in the same `queue`: Android sends five calls at
 * once, and a payment or a shop that opens must not wait behind a screen full of rows. By then, the row may be gone.
 */
export const readForRow = <Answer>(
  { client, queryKey }: QueryFunctionContext,
  { queue, read }: { queue: string; read: () => Promise<Answer> },
): Promise<Answer> =>
  inTurn(queue, async () => {
    const isWanted = client.getQueryCache().find({ queryKey })?.isActive();
    if (!isWanted) throw new Error('Before its turn came, the row was left or covered, or the phone went offline.');
    return read();
  });
