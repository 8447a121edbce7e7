import { stateOf } from '../server/World';
import { newId } from './newId';

/** A customer whom an agent keeps in the agent's own list. */
export interface AgentCustomer {
  /** The customer's key in this list. */
  reference: string;
  /** The commerce agent's membership. */
  agentId: string;
  customerId: string;
  name: string;
  phone: string;
  address: string;
  /** The phone number had an account before the agent typed it. If it was mistyped, that is a stranger's account. */
  isKnown: boolean;
}

export const agentCustomersIn = stateOf<AgentCustomer[]>(() => []);

/** The ids of customers whom nobody knew before an agent added them. They have no business. */
export const newcomersIn = stateOf(() => new Set<string>());

export function agentCustomer(fields: Partial<AgentCustomer> = {}): AgentCustomer {
  return {
    reference: newId('reference'),
    agentId: 'membership',
    customerId: newId('customer'),
    name: 'Amina Nansubuga',
    phone: '+256772345678',
    address: 'Bombo Road, Wandegeya, opposite the market',
    isKnown: false,
    ...fields,
  };
}
