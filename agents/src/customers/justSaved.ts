import { type QueryClient, queryOptions, skipToken } from '@tanstack/react-query';
import { type AgentCustomer, type AgentCustomerPage, isFoundBy } from './customerCalls';

/** How long it may take to open a page from a list that was read before the save. */
const KEEP_MS = 60_000;

/**
 * A customer as just saved: otherwise a page that was opened meanwhile would show, and then save, what the list held
 * before.
 */
export const justSavedQuery = (reference: string) =>
  queryOptions<AgentCustomer>({ queryKey: ['agent-customer', reference], queryFn: skipToken });

const LISTS = { queryKey: ['agent-directory'] };

/** Corrects the customer in the lists that were read, without moving anybody in them. */
export function noteSaved(queries: QueryClient, customer: AgentCustomer): void {
  keepSaved(queries, customer);
  const corrected = (one: AgentCustomer) => (one.reference === customer.reference ? customer : one);
  changeLists(queries, (customers) => customers.map(corrected));
}

/** Puts a new customer where a list by name has them. Searches that may not find them are emptied. */
export function noteAdded(queries: QueryClient, customer: AgentCustomer): void {
  keepSaved(queries, customer);
  const isAfter = (one: AgentCustomer) => one.customer.display_name.localeCompare(customer.customer.display_name) > 0;
  changeLists(queries, (customers, cursor) => {
    const others = customers.filter(({ reference }) => reference !== customer.reference);
    const next = others.findIndex(isAfter);
    // They stand on an earlier page. Put in here, they would go again once this page is read, and all rows with them
    // would move under the agent's finger.
    if (next === 0 && cursor) return others;
    const place = next < 0 ? others.length : next;
    return [...others.slice(0, place), customer, ...others.slice(place)];
  });
  void queries.resetQueries({ ...LISTS, predicate: ({ queryKey }) => !isFoundBy(String(queryKey[1]), customer) });
}

export const noteDeleted = (queries: QueryClient, { reference }: AgentCustomer): void =>
  changeLists(queries, (customers) => customers.filter((one) => one.reference !== reference));

function keepSaved(queries: QueryClient, customer: AgentCustomer): void {
  queries.setQueryDefaults(['agent-customer'], { gcTime: KEEP_MS });
  queries.setQueryData(justSavedQuery(customer.reference).queryKey, customer);
}

/** Changes the lists that were read, and reads them again. If that fails, the agent can still call people. */
function changeLists(queries: QueryClient, change: (customers: AgentCustomer[], cursor: unknown) => AgentCustomer[]) {
  // A list that is being read may still hold the old details.
  void queries.cancelQueries(LISTS);
  for (const [key, page] of queries.getQueriesData<AgentCustomerPage>(LISTS)) {
    if (page) queries.setQueryData(key, { ...page, customers: change(page.customers, key[2]) });
  }
  void queries.invalidateQueries(LISTS);
}
