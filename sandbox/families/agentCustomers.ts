import { type AgentCustomer, agentCustomer, agentCustomersIn, newcomersIn } from '../records/agentCustomer';
import type { CommerceAgent } from '../records/commerceAgent';
import { shoppersIn } from '../records/shopper';
import type { Call, Family, SignedIn } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { activeAgent } from '../services/agency';
import { pageOf } from '../services/pageOf';
import { phoneNumber } from '../services/phoneNumber';
import { shopperOf } from '../services/shopping/shopperOf';

const PAGE = 20;

function view({ reference, name, phone, address }: AgentCustomer) {
  return { reference, customer: { display_name: name }, contact_phone: phone, address };
}

const oneSpaced = (typed: unknown) => text(typed).replace(/\s+/g, ' ');

const customersOf = (world: World, { id }: CommerceAgent) =>
  agentCustomersIn(world).filter(({ agentId }) => agentId === id);

/**
 * Finds customers by names in any order, and by a number as people write it: with spaces, and with 0 or 00 before it.
 */
function matches({ name, phone }: AgentCustomer, wanted: string): boolean {
  const others = wanted.split(' ').filter((word) => !name.toLowerCase().includes(word.toLowerCase()));
  const digits = others
    .join('')
    .replace(/[+()-]/g, '')
    .replace(/^00?/, '');
  return others.length === 0 || (/^\d+$/.test(digits) && phone.includes(digits));
}

/** The typed details. Refuses a phone number that the agent's list has already. */
function details({ world, body }: Call, agent: CommerceAgent, reference?: string) {
  const name = oneSpaced(body.name);
  if (!name) throw new Refusal(400, 'Enter the customer’s name.', { field: 'name' });
  const phone = phoneNumber(text(body.phone), 'phone');
  const holder = customersOf(world, agent).find((one) => one.phone === phone && one.reference !== reference);
  if (holder) throw new Refusal(409, `${holder.name} has this phone number in your list already.`, { field: 'phone' });
  return { name, phone, address: text(body.address) };
}

/** The known customer with this phone number: an agent who adds somebody again gets the same customer. */
function accountOf(world: World, agent: CommerceAgent, wanted: string) {
  const isListed = (id: string) => customersOf(world, agent).some(({ customerId }) => customerId === id);
  const known = [...shoppersIn(world).values()].find(
    ({ phone, customerId }) => phone === wanted && !isListed(customerId),
  );
  return known && { customerId: known.customerId };
}

function find(call: Call, who: SignedIn): AgentCustomer {
  const customers = customersOf(call.world, activeAgent(call, who));
  const found = customers.find(({ reference }) => reference === call.params.reference);
  if (!found) throw new Refusal(404, 'This customer is not in your list.');
  return found;
}

export const family: Family = {
  base: '/agents/customers',
  signedIn: {
    'GET /': (call, who) => {
      const wanted = oneSpaced(call.query.q);
      const found = customersOf(call.world, activeAgent(call, who))
        .filter((one) => matches(one, wanted))
        .sort((a, b) => a.name.localeCompare(b.name));
      const { page, next } = pageOf(found, { after: call.query.cursor, size: PAGE, key: (one) => one.reference });
      return { customers: page.map(view), next };
    },
    'POST /': (call, who) => {
      const agent = activeAgent(call, who);
      const typed = details(call, agent);
      const known = accountOf(call.world, agent, typed.phone);
      const added = agentCustomer({ agentId: agent.id, ...typed, ...known });
      agentCustomersIn(call.world).push(added);
      if (!known) newcomersIn(call.world).add(added.customerId);
      return view(added);
    },
    'PATCH /:reference': (call, who) => {
      const customer = find(call, who);
      return view(Object.assign(customer, details(call, activeAgent(call, who), customer.reference)));
    },
    'DELETE /:reference': (call, who) => {
      const customers = agentCustomersIn(call.world);
      const customer = find(call, who);
      shopperOf(call.world, customer.customerId).phone = customer.phone;
      customers.splice(customers.indexOf(customer), 1);
    },
  },
};
