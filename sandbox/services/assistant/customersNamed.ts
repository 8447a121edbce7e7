import { type AgentCustomer, agentCustomersIn } from '../../records/agentCustomer';
import type { CommerceAgent } from '../../records/commerceAgent';
import type { World } from '../../server/World';
import { wordsOf } from '../shopping/soldWords';

export const customersOf = (world: World, agent: CommerceAgent): AgentCustomer[] =>
  agentCustomersIn(world).filter(({ agentId }) => agentId === agent.id);

/** The words that tell a customer from others. An initial stands in any sentence, and so does the end of "New Customer". */
const namesOf = ({ name }: AgentCustomer) => wordsOf(name).filter((word) => word.length > 2 && word !== 'customer');

/** The agent's customers whom a question names: in full, or else by one of their names or their phone number. */
export function customersNamed(world: World, agent: CommerceAgent, question: string): AgentCustomer[] {
  const said = wordsOf(question);
  const digits = question.replace(/\D/g, '');
  const isSaid = (name: string) => said.includes(name);
  const named = customersOf(world, agent).filter(
    (customer) => namesOf(customer).some(isSaid) || digits.includes(customer.phone.slice(-9)),
  );
  const inFull = named.filter((customer) => namesOf(customer).every(isSaid));
  return inFull.length > 0 ? inFull : named;
}
