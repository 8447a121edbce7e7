import type { Business } from '../../records/business';
import type { ChatParty, ChatThread } from '../../records/chatThread';
import type { CommerceAgent } from '../../records/commerceAgent';
import type { World } from '../../server/World';
import { chatBetween } from './startChat';

export const agentParty = ({ id, name }: CommerceAgent): ChatParty => ({ id, name, kind: 'AGENT' });

export const businessParty = ({ id, legalName }: Business): ChatParty => ({ id, name: legalName, kind: 'AGENT' });

/** The one chat of an agent with the business that looks after the agent; both sides open the same. */
export function networkChat(world: World, agent: CommerceAgent, business: Business): ChatThread {
  return chatBetween(world, [agentParty(agent), businessParty(business)], 'AGENT_NETWORK');
}
