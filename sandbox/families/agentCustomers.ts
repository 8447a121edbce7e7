import { accountsIn } from '../records/account';
import { type AgentCustomer, agentCustomer, agentCustomersIn, newcomersIn } from '../records/agentCustomer';
import { cartsIn } from '../records/cart';
import type { CommerceAgent } from '../records/commerceAgent';
import { newId } from '../records/newId';
import { ordersIn } from '../records/order';
import { shoppersIn } from '../records/shopper';
import type { Call, Family, SignedIn } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { activeAgent } from '../services/agency';
import { endAccess } from '../services/assistance';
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

/** The known customer with this phone number. `corrected` is the one in the agent's list who gets the number. */
function knownBy(world: World, agent: CommerceAgent, wanted: string, corrected?: AgentCustomer): string | undefined {
  const others = customersOf(world, agent).filter((one) => one !== corrected);
  const isListed = (id: string) => others.some(({ customerId }) => customerId === id);
  return [...shoppersIn(world).values()].find(({ phone, customerId }) => phone === wanted && !isListed(customerId))
    ?.customerId;
}

type Account = Pick<AgentCustomer, 'customerId' | 'isKnown'>;

/** An agent who adds somebody again gets the same customer. A new one has no business. */
function accountOf(world: World, known?: string): Account {
  if (known) return { customerId: known, isKnown: true };
  const customerId = newId('customer');
  newcomersIn(world).add(customerId);
  return { customerId, isKnown: false };
}

const isUnused = (world: World, id: string) =>
  !cartsIn(world).get(id)?.lines.length && ordersIn(world).every(({ customerId }) => customerId !== id);

/** Customers who sign in themselves set their own number: an agent's typing error must not change it. */
const signsIn = (world: World, customerId: string) =>
  accountsIn(world).some(({ actors }) => actors.some(({ type, id }) => type === 'CUSTOMER' && id === customerId));

/**
 * The customer's account once their number is corrected. If the old number had an account before, that is a stranger's:
 * it is left, and keeps its number. An account that began with this agent gets the new number.
 */
function accountAfter(world: World, agent: CommerceAgent, customer: AgentCustomer, phone: string): Account {
  const { customerId, isKnown } = customer;
  const known = knownBy(world, agent, phone, customer);
  const isLeft = isKnown || (known && isUnused(world, customerId));
  if (isLeft && known !== customerId) return accountOf(world, known);
  if (!signsIn(world, customerId)) shopperOf(world, customerId).phone = phone;
  return { customerId, isKnown };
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
      const account = accountOf(call.world, knownBy(call.world, agent, typed.phone));
      const added = agentCustomer({ agentId: agent.id, ...typed, ...account });
      agentCustomersIn(call.world).push(added);
      return view(added);
    },
    'PATCH /:reference': (call, who) => {
      const customer = find(call, who);
      const agent = activeAgent(call, who);
      const typed = details(call, agent, customer.reference);
      const isCorrected = typed.phone !== customer.phone;
      const account = isCorrected && accountAfter(call.world, agent, customer, typed.phone);
      // A shop may still be open in the stranger's account.
      if (account && account.customerId !== customer.customerId) {
        endAccess(call.world, who.account, customer.customerId);
      }
      return view(Object.assign(customer, typed, account));
    },
    'DELETE /:reference': (call, who) => {
      const customers = agentCustomersIn(call.world);
      const customer = find(call, who);
      // Notes their number: whoever is added again is the same customer.
      shopperOf(call.world, customer.customerId);
      customers.splice(customers.indexOf(customer), 1);
    },
  },
};
