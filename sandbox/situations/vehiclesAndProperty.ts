/*
 * Gives a new agent one customer with asset activity, then puts a long talk in place of the
 * messages of one lead. The order matters: addLongTalk looks for a lead that has to be there
 * already, and without it changes nothing.
 */
import { agentCustomer, agentCustomersIn } from '../records/agentCustomer';
import { assetLeadsIn } from '../records/assetLead';
import { addPerson } from '../samples/addPerson';
import { addAssetActivity } from '../samples/assetActivity';
import { talk } from '../samples/talk';
import type { Situation } from '../server/Family';
import type { World } from '../server/World';
import { admitAgent } from '../services/agency';

/** A buyer and a seller who settle each detail in writing: more than a page shows at once. */
function addLongTalk(world: World): void {
  const thread = assetLeadsIn(world).find((lead) => lead.thread.id === 'lead-premio')?.thread;
  // The first two messages tell who is who, so the buyer must have written the first and the
  // seller the second.
  const [buyer, seller] = thread?.messages.map(({ from }) => from) ?? [];
  if (!thread || !buyer || !seller) return;
  // Indexes 0 and 1 give question 1 and answer 1, indexes 128 and 129 number 65. The middle value
  // falls by 20 a line, from 4000 to 1420.
  const lines = Array.from({ length: 130 }, (_, index): [string, number, string] =>
    index % 2 === 0
      ? [buyer, 4000 - index * 20, `Question ${index / 2 + 1}: how old is this part?`]
      : [seller, 4000 - index * 20, `Answer ${(index + 1) / 2}: two years.`],
  );
  thread.messages = talk(world, lines);
}

export const situation: Situation = {
  name: 'vehicles and property',
  start: (world) => {
    const agent = admitAgent(world, addPerson(world, 'An agent'));
    const customer = agentCustomer({ agentId: agent.id });
    agentCustomersIn(world).push(customer);
    addAssetActivity(world, customer.customerId);
    addLongTalk(world);
  },
};
