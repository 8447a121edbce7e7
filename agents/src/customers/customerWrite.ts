import type { RecordWrite } from '@marevo/ui/writes';
import {
  type AgentCustomer,
  addCustomer,
  type CustomerDetails,
  changeCustomer,
  findCustomer,
  isLike,
} from './customerCalls';

/** Whoever has another name and another number is no correction, but the next customer. */
const isSamePerson = (one: AgentCustomer, { name, phone }: CustomerDetails) =>
  isLike(one, { name }) || isLike(one, { phone });

/**
 * Saves what the agent typed of a customer, a new one without `known`. The server takes no request id for it: the list
 * tells what has arrived, and details that were corrected since change that customer.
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
