import { type QueryClient, queryOptions, skipToken } from '@tanstack/react-query';
import type { AgentCustomer, AgentCustomerPage } from './customerCalls';

/** How long it may take to open a page from a list that was read before the save. */
const KEEP_MS = 60_000;

/**
 * A customer as just saved: otherwise a page that was opened meanwhile would show, and then save, what the list held
 * before.
 */
export const justSavedQuery = (reference: string) =>
  queryOptions<AgentCustomer>({ queryKey: ['agent-customer', reference], queryFn: skipToken });

/** Corrects the customer in the lists that were read, without moving anybody in them. */
export function noteSaved(queries: QueryClient, customer: AgentCustomer): void {
  queries.setQueryDefaults(['agent-customer'], { gcTime: KEEP_MS });
  queries.setQueryData(justSavedQuery(customer.reference).queryKey, customer);

  const lists = { queryKey: ['agent-directory'] };
  const corrected = (one: AgentCustomer) => (one.reference === customer.reference ? customer : one);
  // A list that is being read may still hold the old details.
  void queries.cancelQueries(lists);
  queries.setQueriesData<AgentCustomerPage>(
    lists,
    (page) => page && { ...page, customers: page.customers.map(corrected) },
  );
  void queries.invalidateQueries(lists);
}
