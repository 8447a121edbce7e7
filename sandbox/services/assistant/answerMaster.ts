/*
 * Answers a master agent's question by testing it against three patterns in turn, for money, areas
 * and agents, and building the reply from the business's current records. The first match wins,
 * and a question that fits none goes to withoutAnswer.
 */
import type { Business } from '../../records/business';
import { commerceAgentsIn } from '../../records/commerceAgent';
import type { World } from '../../server/World';
import { aboutPayout } from '../money/payoutRoutes';
import { withoutAnswer } from './withoutAnswer';

/** Short answers from the records of the master agent's business. */
export function answerMaster(world: World, { id, legalName, wards }: Business, question: string): string {
  // Must stay ahead of the areas: the patterns match inside words, so "reward" also contains
  // "ward" and would otherwise be answered with collection points.
  if (/earn|money|withdraw|payout|reward|commission/i.test(question)) {
    const { money, advice } = aboutPayout(world, id);
    return `${legalName} has ${money}. ${advice}`;
  }
  if (/area|ward|collection/i.test(question)) {
    const covered = wards.filter(({ collectionPoints }) => collectionPoints > 0).length;
    return `${covered} of your ${wards.length} areas have a collection point. Open My areas to see them.`;
  }
  if (/agent|team/i.test(question)) {
    const agents = commerceAgentsIn(world).filter(({ businessId }) => businessId === id);
    const active = agents.filter(({ status }) => status === 'ACTIVE').length;
    return `${legalName} has ${agents.length} agents, and ${active} of them are active. Open My agents to write to one.`;
  }
  return withoutAnswer(question, 'your agents, your areas or the money of your business');
}
