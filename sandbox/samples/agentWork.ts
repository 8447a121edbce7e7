/*
 * Fills the sandbox with one agent's past: it finds the agent record that belongs to the account,
 * then lets three helpers build customers with orders, chats and money on it.
 */
import type { Account } from '../records/account';
import { commerceAgentsIn } from '../records/commerceAgent';
import type { World } from '../server/World';
import { addChats } from './agentChats';
import { addInvitationMoney } from './agentMoney';
import { addCustomersAndOrders } from './agentOrders';

/** What an agent has after some months: customers, orders, chats and money. */
export function addAgentWork(world: World, account: Account): void {
  const agent = commerceAgentsIn(world).find(({ accountId }) => accountId === account.id);
  if (!agent) throw new Error(`${account.fullName} is no agent.`);
  addCustomersAndOrders(world, agent.id);
  addChats(world, agent);
  // Takes the account's id, where the orders above take the agent's.
  addInvitationMoney(world, account.id);
}
