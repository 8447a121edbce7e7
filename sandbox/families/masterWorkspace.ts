import { type CommerceAgent, commerceAgentsIn } from '../records/commerceAgent';
import { WARDS } from '../records/places';
import type { Call, Family, SignedIn } from '../server/Family';
import { Refusal } from '../server/Refusal';
import { ownBusiness } from '../services/agency';
import { answerMaster } from '../services/assistant/answerMaster';
import { assistantRoutes } from '../services/assistant/assistantRoutes';
import { businessParty, networkChat } from '../services/chat/agentNetwork';
import { chatRoutes } from '../services/chat/chatRoutes';
import { payoutRoutes } from '../services/money/payoutRoutes';
import { pageOf } from '../services/pageOf';

const PAGE = 10;

const wardName = (wardId: string) => WARDS.find(({ id }) => id === wardId)?.name ?? wardId;

const count = (agents: CommerceAgent[], status: CommerceAgent['status']) =>
  agents.filter((agent) => agent.status === status).length;

function teamOf(call: Call, who: SignedIn): CommerceAgent[] {
  const { id } = ownBusiness(call, who);
  return commerceAgentsIn(call.world).filter(({ businessId }) => businessId === id);
}

/** What a master agent sees and does for one business. */
export const family: Family = {
  base: '/agents/master/:business',
  signedIn: {
    'GET /agents': (call, who) => {
      const team = teamOf(call, who);
      const { page, next } = pageOf(team, { after: call.query.after, size: PAGE, key: ({ id }) => id });
      return {
        counts: { active: count(team, 'ACTIVE'), suspended: count(team, 'SUSPENDED') },
        agents: page.map(({ id, name, wardId, status }) => ({ id, name, ward: { name: wardName(wardId) }, status })),
        next,
      };
    },
    'POST /agents/:agent/chat': (call, who) => {
      const agent = teamOf(call, who).find(({ id }) => id === call.params.agent);
      if (agent?.status !== 'ACTIVE') throw new Refusal(409, 'You can only write to active agents.');
      return { thread_id: networkChat(call.world, agent, ownBusiness(call, who)).id };
    },
    'GET /territories': (call, who) => {
      const { legalName, wards } = ownBusiness(call, who);
      const team = teamOf(call, who);
      return {
        legal_name: legalName,
        territories: wards.map(({ wardId, collectionPoints }) => ({
          ward: { ward_id: wardId, name: wardName(wardId) },
          operationalPudoCount: collectionPoints,
          activeCommerceAgentCount: count(
            team.filter((agent) => agent.wardId === wardId),
            'ACTIVE',
          ),
        })),
      };
    },
    'GET /earnings': (call, who) => ownBusiness(call, who).earnings,

    ...payoutRoutes((call, who) => ownBusiness(call, who).id),
    ...chatRoutes((call, who) => businessParty(ownBusiness(call, who))),
    ...assistantRoutes((call, who) => {
      const business = ownBusiness(call, who);
      return { owner: business.id, answer: (question) => answerMaster(call.world, business, question) };
    }),
  },
};
