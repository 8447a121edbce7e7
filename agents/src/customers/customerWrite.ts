import type { RecordWrite } from '@marevo/ui/writes';
import {
  type AgentCustomer,
  addCustomer,
  type CustomerDetails,
  changeCustomer,
  findCustomer,
  isLike,
} from './customerCalls';

/** If both name and number are others, the agent has typed the next customer, not a correction. */
const isSamePerson = (one: AgentCustomer, { name, phone }: CustomerDetails) =>
  isLike(one, { name }) || isLike(one, { phone });

/**
 * Saves what the agent typed of a customer; without `known`, of a new one. The server takes no request id for it: the
 * list tells whether an earlier try has arrived. If it has, and the agent has corrected the details since, that
 * customer is changed.
 */
export const customerWrite = (
  details: CustomerDetails,
  known?: AgentCustomer,
): Omit<RecordWrite<AgentCustomer | undefined, AgentCustomer>, 'onDone'> => ({
  name: 'save',
  sends: details,
  send: ({ now = known }) =>
    now && (known || isSamePerson(now, details)) ? changeCustomer(now.reference, details) : addCustomer(details),
  read: (sent) => findCustomer((sent as CustomerDetails | undefined) ?? details),
  isDone: (now) => now !== undefined && (!known || now.reference === known.reference) && isLike(now, details),
});
