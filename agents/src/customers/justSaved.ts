import { type QueryClient, queryOptions, skipToken } from '@tanstack/react-query';
import type { AgentCustomer } from './customerCalls';

/** As long as it may take to open a page from a list that was read before the save. */
const KEEP_MS = 60_000;

/** A customer as just saved: a page that was opened meanwhile would else show, and then save, what the list held before. */
export const justSavedQuery = (reference: string) =>
  queryOptions<AgentCustomer>({ queryKey: ['agent-customer', reference], queryFn: skipToken });

export function noteSaved(queries: QueryClient, customer: AgentCustomer): void {
  queries.setQueryDefaults(['agent-customer'], { gcTime: KEEP_MS });
  queries.setQueryData(justSavedQuery(customer.reference).queryKey, customer);
}
