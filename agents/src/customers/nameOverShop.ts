import { withNumber } from '@marevo/ui';
import { queryCache } from '../session/queryCache';
import { phoneDigits } from '../shared/phoneDigits';
import { type AgentCustomer, type AgentCustomerPage, isLike } from './customerCalls';

/**
 * The customer's name, as the shop shows it. Who has tapped the wrong one of two people with one name sees it only by
 * the number, so its end follows the name where the lists that were read hold another one.
 */
export function nameOverShop({ reference, customer, contact_phone }: AgentCustomer): string {
  const name = customer.display_name;
  const isNamesake = (one: AgentCustomer) => one.reference !== reference && isLike(one, { name });
  const lists = queryCache.getQueriesData<AgentCustomerPage>({ queryKey: ['agent-directory'] });
  const isShared = lists.some(([, list]) => list?.customers.some(isNamesake));
  return isShared ? withNumber(name, `…${phoneDigits(contact_phone).slice(-3)}`) : name;
}
