import { arrivedAnyway, isOutcomeOpen } from '@marevo/ui/writes';

/**
 * A write without a request key that must not be done twice. Once its outcome was unclear, each further try looks first
 * whether the earlier one has arrived, with `find`.
 */
export function checkedWrite<Answer>(find: () => Promise<Answer | undefined>) {
  let mayHaveArrived = false;
  return async (send: () => Promise<Answer>): Promise<Answer> => {
    const earlier = mayHaveArrived ? await find() : undefined;
    if (earlier) return earlier;
    try {
      return await send();
    } catch (error) {
      mayHaveArrived ||= isOutcomeOpen(error);
      return arrivedAnyway(error, find, isOutcomeOpen);
    }
  };
}
