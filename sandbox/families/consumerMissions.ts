import { type Mission, missionsIn } from '../records/mission';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { ownRoutes } from '../services/shopping/customerRoutes';
import { budgetCheckOf, missionOf, missionsOf, planOf } from '../services/shoppingAssistant/missions';

const view = ({ id, title, status, notes, brief, candidates }: Mission) => ({
  mission_id: id,
  title,
  status,
  notes,
  brief,
  candidates,
});

const STATUSES: unknown[] = ['ACTIVE', 'PAUSED', 'DONE', 'ARCHIVED'];

/** What a customer is shopping for. */
export const family: Family = {
  base: '/consumer/assistant/missions',
  signedIn: ownRoutes({
    'GET /': ({ world }, customer) => missionsOf(world, customer).map(view),
    'GET /:mission': ({ world, params }, customer) => view(missionOf(world, customer, params.mission)),
    'PATCH /:mission': ({ world, params, body }, customer) => {
      const mission = missionOf(world, customer, params.mission);
      if ('notes' in body) mission.notes = text(body.notes) || null;
      if ('status' in body) {
        if (!STATUSES.includes(body.status)) throw new Refusal(400, 'A mission has no such state.');
        mission.status = body.status as Mission['status'];
      }
      return view(mission);
    },
    'DELETE /:mission': ({ world, params }, customer) => {
      const mission = missionOf(world, customer, params.mission);
      missionsIn(world).splice(missionsIn(world).indexOf(mission), 1);
    },
    'GET /:mission/plan': ({ world, params }, customer) => planOf(world, missionOf(world, customer, params.mission)),
    'GET /:mission/budget-check': ({ world, params }, customer) =>
      budgetCheckOf(world, missionOf(world, customer, params.mission)),
    'POST /:mission/candidates': ({ world, params, body }, customer) => {
      const found = missionOf(world, customer, params.mission).candidates.find(
        (one) => one.merchant_product_id === body.merchant_product_id,
      );
      if (!found) throw new Refusal(404, 'This item is no longer in the mission.');
      found.state = body.state === 'HIDDEN' ? 'HIDDEN' : 'SAVED';
    },
    'DELETE /:mission/candidates/:offer': ({ world, params }, customer) => {
      const mission = missionOf(world, customer, params.mission);
      mission.candidates = mission.candidates.filter((one) => one.merchant_product_id !== params.offer);
    },
  }),
};
