import { withNumber } from '@marevo/ui';
import { useEffect } from 'react';
import { queryCache } from '../session/queryCache';
import { phoneDigits } from '../shared/phoneDigits';
import { type AgentCustomer, type AgentCustomerPage, customersQuery, isLike } from './customerCalls';

const endOf = ({ contact_phone }: AgentCustomer) => phoneDigits(contact_phone).slice(-3);

/**
 * The customer's name, as the shop shows it. If the lists that were read hold somebody else with this name, the end of
 * the number follows it, or the whole number if both end alike: only by that does an agent see that they have tapped
 * the wrong one.
 */
export function nameOverShop(one: AgentCustomer): string {
  const name = one.customer.display_name;
  const lists = queryCache.getQueriesData<AgentCustomerPage>({ queryKey: ['agent-directory'] });
  const namesakes = lists
    .flatMap(([, list]) => list?.customers ?? [])
    .filter((other) => other.reference !== one.reference && isLike(other, { name }));
  if (namesakes.length === 0 || !one.contact_phone) return name;
  const endsAlike = namesakes.some((other) => endOf(other) === endOf(one));
  return withNumber(name, endsAlike ? one.contact_phone : `…${endOf(one)}`);
}

/** Reads who else has this name before a shop opens, which never waits for it. A list of one page holds everybody. */
export function useNamesakes({ customer: { display_name: name } }: AgentCustomer): void {
  useEffect(() => {
    const list = queryCache.getQueryData(customersQuery('').queryKey);
    if (!list || list.next) void queryCache.prefetchQuery(customersQuery(name));
  }, [name]);
}
