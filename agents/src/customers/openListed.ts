import { openAssistance } from '../assisted/assistance';
import { queryCache } from '../session/queryCache';
import type { AgentCustomer } from './customerCalls';
import type { DirectoryMove } from './directoryState';
import { justSavedQuery } from './justSaved';
import { forgetOrders } from './recentOrdersQuery';

/** Opens the page of a customer whom the list has answered. */
export async function openListed(tab: string, customer: AgentCustomer): Promise<DirectoryMove> {
  // Each save corrects the list, too, so the customer in it is at least as new as the copy of the last save.
  queryCache.removeQueries({ queryKey: justSavedQuery(customer.reference).queryKey });
  const { id } = await openAssistance(tab, customer.reference);
  forgetOrders(id);
  return { type: 'open', customer, contextId: id };
}
