import { disputesIn } from '../records/dispute';
import { refund, refundsIn } from '../records/refund';
import type { OpenRoutes } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';

export const levers: OpenRoutes = {
  'POST /decide-dispute': ({ world, body }) => {
    const newest = disputesIn(world).find(({ resolution }) => !resolution);
    if (!newest) throw new Refusal(404, 'This world has no open dispute.');
    newest.resolution = text(body.text) || 'You get your money back.';
    const { orderId, lineId } = newest;
    const amount = Number(body.refund);
    if (amount > 0) refundsIn(world).push(refund({ orderId, lineId, amount, status: 'APPROVED' }));
    return newest;
  },
};
