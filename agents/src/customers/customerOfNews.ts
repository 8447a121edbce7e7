import { CancelledError } from '@tanstack/react-query';
import type { OrderUpdate } from '../orders/orderUpdate';
import { queryCache } from '../session/queryCache';
import { phoneDigits } from '../shared/phoneDigits';
import { type AgentCustomer, type AgentCustomerPage, customersQuery, isLike } from './customerCalls';
import { newCustomers } from './newCustomers';
import { mayBeCorrected } from './useCustomerDraft';

type News = Pick<OrderUpdate, 'customer_name' | 'phone'>;

/**
 * The one customer with both the name and the number that the news of an order names. Nobody, if the agent has to look
 * first: the number may be another one by now, or lead to a stranger's account.
 */
export async function customerOfNews(
  { customer_name: name, phone }: News,
  isWanted: () => boolean,
): Promise<AgentCustomer | undefined> {
  if (!phone) return undefined;
  const read = (term: string): Promise<AgentCustomerPage> =>
    queryCache.fetchQuery(customersQuery(term)).catch((error) => {
      // Somebody was saved meanwhile, which ends each read of the list.
      if (error instanceof CancelledError && isWanted()) return read(term);
      throw error;
    });
  // By the name, since the shop also has to tell namesakes apart. Only the number finds one among many pages of them.
  const named = await read(name);
  const { customers } = named.next ? await read(phoneDigits(phone)) : named;
  const [customer, ...others] = customers.filter((one) => isLike(one, { name, phone }));
  if (!customer || others.length > 0) return undefined;
  return newCustomers().has(customer.reference) || mayBeCorrected(customer) ? undefined : customer;
}
