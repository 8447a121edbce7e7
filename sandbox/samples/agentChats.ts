/*
 * Fills a world with sample conversations of one agent: with the support, a business, a customer
 * and the assistant. The chats between people go through startChat, with messages dated by talk,
 * while the assistant's conversations are put straight into their own store. The agent's orders
 * and customers must be in the world beforehand, since the customer chat is built from them.
 */
import { agentCustomersIn } from '../records/agentCustomer';
import { assistantConversation, assistantConversationsIn, assistantMessage } from '../records/assistantConversation';
import { business, businessesIn } from '../records/business';
import type { CommerceAgent } from '../records/commerceAgent';
import { ordersIn } from '../records/order';
import type { World } from '../server/World';
import { agentParty, businessParty } from '../services/chat/agentNetwork';
import { SUPPORT, startChat } from '../services/chat/startChat';
import { talk } from './talk';

/**
 * In minutes, as the second value of each row for talk counts minutes back from now: 9 * DAY - 20
 * is 20 minutes later than 9 * DAY. Rows therefore run from the largest number to the smallest.
 */
const DAY = 24 * 60;

function addSupportCases(world: World, agent: CommerceAgent): void {
  const me = agentParty(agent);
  startChat(world, [me, SUPPORT], {
    subject: 'Order problem',
    supportStatus: 'OPEN',
    messages: talk(world, [
      [me.id, 95, 'The parcel for Hassan came with one side wet.', 'parcel'],
      [SUPPORT.id, 90, 'Thank you for the photo. Is the content damaged too?'],
      [me.id, 84, 'The sugar is fine, the bread is not.'],
      [SUPPORT.id, 31, 'We pay the bread back to your customer. This is the receipt.', 'receipt'],
    ]),
  });
  startChat(world, [me, SUPPORT], {
    subject: 'Account problem',
    supportStatus: 'CLOSED',
    closedNote: 'This case is closed. Start a new chat if you need more help.',
    messages: talk(world, [
      [me.id, 9 * DAY, 'My new phone number does not show in the app.'],
      [SUPPORT.id, 9 * DAY - 20, 'It does now. Please open the app again.'],
      [me.id, 9 * DAY - 25, 'Yes, thank you!'],
    ]),
  });
}

function addNetworkChat(world: World, agent: CommerceAgent): void {
  const network = business({ legalName: 'Owino Market Traders Ltd' });
  businessesIn(world).push(network);
  // Changes the agent that the caller passed in, so the link to this new business outlasts the
  // chat.
  agent.businessId = network.id;
  const [me, master] = [agentParty(agent), businessParty(network)];
  startChat(world, [me, master], {
    kind: 'AGENT_NETWORK',
    messages: talk(world, [
      [master.id, 2 * DAY, 'Good morning Grace. The new collection point in Wandegeya opens on Monday.'],
      [me.id, 2 * DAY - 15, 'Very good, my customers asked for it.'],
      [master.id, 190, 'Can you show it to two or three of them this week?'],
    ]),
  });
}

function addCustomerChat(world: World, agent: CommerceAgent): void {
  // Takes the first order that is not paid, because the messages and the lock on photos both speak
  // of a payment that is still due.
  const order = ordersIn(world).find(({ payment }) => payment !== 'PAID');
  const customer = agentCustomersIn(world).find(({ customerId }) => customerId === order?.customerId);
  // Without such an order, or if its customer is not among the agent's customers, this chat is
  // left out and the other samples are still added.
  if (!order || !customer) return;
  const me = agentParty(agent);
  startChat(world, [me, { id: customer.customerId, name: customer.name, kind: 'CUSTOMER' }], {
    kind: 'ORDER',
    order: { id: order.id, number: order.number },
    guarded: true,
    photosLocked: 'Photos can be sent once the order is paid.',
    messages: talk(world, [
      [customer.customerId, 65, 'Is my order on its way?'],
      [me.id, 60, 'It waits for your payment. Please approve it on your phone.'],
      [customer.customerId, 44, 'I will do it after lunch.'],
    ]),
  });
}

function addAssistantConversations(world: World, { id: owner }: CommerceAgent): void {
  // Texts alternate, beginning with the agent's question, and stand 5 seconds apart. For 26 hours,
  // the question is at -93,600 seconds and the answer at -93,595.
  const lines = (hoursAgo: number, texts: string[]) =>
    texts.map((text, index) =>
      assistantMessage({
        text,
        direction: index % 2 === 0 ? 'INBOUND' : 'OUTBOUND',
        created_at: world.timeIn(-hoursAgo * 3600 + index * 5),
      }),
    );
  // Shared by both conversations. The mark is set to now, later than their newest message, so
  // nothing in them is newer than what was read.
  const read = { owner, readThrough: world.timeIn(0) };
  assistantConversationsIn(world).push(
    assistantConversation({
      ...read,
      label: 'How do I add a customer?',
      messages: lines(26, [
        'How do I add a customer?',
        'Open Customers and tap "Add a customer". You need a name and a phone number.',
      ]),
    }),
    assistantConversation({
      ...read,
      label: 'MRV-104197',
      contextType: 'ORDER',
      messages: lines(70, [
        'When does Irene get her money back?',
        'The refund is being processed. It takes up to 3 days.',
      ]),
    }),
  );
}

/** Chats with the support, the master agent and a customer, and earlier questions to the assistant. */
export function addChats(world: World, agent: CommerceAgent): void {
  addSupportCases(world, agent);
  addNetworkChat(world, agent);
  addCustomerChat(world, agent);
  addAssistantConversations(world, agent);
}
