import type { Query } from '@tanstack/react-query';
import { useWhileShown } from '../navigation/useWhileShown';

/** Reads that say when an order comes, why it is late, and who brings it. That may change while the order doesn't. */
const ARRIVAL: ReadonlySet<unknown> = new Set(['order-tracking', 'order-packages', 'assist', 'delivery-partner']);

export const tellsArrival = ({ queryKey: [name] }: Query) => ARRIVAL.has(name);

/** Options for such a read: a user who comes back to the page, or online, after a while is told the newest time. */
export const useArrivalRead = () =>
  ({ staleTime: 60_000, refetchOnMount: 'always', enabled: useWhileShown() }) as const;
