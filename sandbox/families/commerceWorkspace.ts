import { businessesIn } from '../records/business';
import type { Family } from '../server/Family';
import { Refusal } from '../server/Refusal';
import { activeAgent } from '../services/agency';
import { answerAgent } from '../services/assistant/answerAgent';
import { assistantRoutes } from '../services/assistant/assistantRoutes';
import { agentParty, networkChat } from '../services/chat/agentNetwork';
import { chatRoutes } from '../services/chat/chatRoutes';

/** The chats and the assistant of a commerce agent. */
export const family: Family = {
  base: '/agents/commerce',
  signedIn: {
    ...chatRoutes((call, who) => agentParty(activeAgent(call, who))),
    ...assistantRoutes((call, who) => {
      const agent = activeAgent(call, who);
      return { owner: agent.id, answer: (question) => answerAgent(call.world, agent, question) };
    }),
    'POST /chat/network': (call, who) => {
      const agent = activeAgent(call, who);
      const business = businessesIn(call.world).find(({ id }) => id === agent.businessId);
      if (!business) throw new Refusal(409, 'You have no Master Agent yet. Marevo will assign one to you.');
      return { thread_id: networkChat(call.world, agent, business).id };
    },
  },
};
