/*
 * Opens a chat between the last agent customer and the phone-centre shop. It adds no customer
 * itself, so a world without one is left alone.
 */
import { agentCustomersIn } from '../records/agentCustomer';
import type { Situation } from '../server/Family';
import { shopParty } from '../services/chat/businessParty';
import { startChat } from '../services/chat/startChat';
import { writeMessage } from '../services/chat/writeMessage';

/** A customer has a question for the shop. */
export const situation: Situation = {
  name: 'goods to sell',
  start: (world) => {
    const customer = agentCustomersIn(world).at(-1);
    if (!customer) return;
    const { customerId: id, name } = customer;
    const chat = startChat(world, [{ id, name, kind: 'CUSTOMER' }, shopParty('phone-centre')], { kind: 'MERCHANT' });
    // The customer writes first, and minus 600 seconds puts the question ten minutes back.
    writeMessage(world, chat, { from: id, body: 'Do you have this charger in white?', inSeconds: -600 });
  },
};
