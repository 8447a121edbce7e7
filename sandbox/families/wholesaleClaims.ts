import { type WholesaleClaim, wholesaleClaimsIn } from '../records/wholesaleClaim';
import type { Call, Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { type Buyer, buyerRoutes } from '../services/wholesale/buyerRoutes';
import { addClaim } from '../services/wholesale/claims';
import { orderFor } from '../services/wholesale/orders';

function changeClaim({ world, params, body }: Call, { businessId }: Buyer, change: Partial<WholesaleClaim>): void {
  const claim = wholesaleClaimsIn(world).find((one) => one.claim_id === params.id && one.businessId === businessId);
  if (!claim) throw new Refusal(404, 'This problem does not exist.');
  if (claim.updated_at !== body.expected_updated_at)
    throw new Refusal(409, 'This problem has changed. Check it again.');
  Object.assign(claim, change, { updated_at: world.timeIn(0) });
}

/** Problems with an order. */
export const family: Family = {
  base: '',
  signedIn: buyerRoutes({
    'GET /claims': ({ world, query }, { businessId }) => ({
      claims: wholesaleClaimsIn(world).filter(
        (claim) =>
          claim.businessId === businessId &&
          (!query.purchase_order_id || claim.purchase_order_id === query.purchase_order_id),
      ),
    }),

    'POST /purchase-orders/:id/claims': ({ world, params, body }, { businessId }) => {
      const problem = { kind: text(body.kind), reason: text(body.reason) };
      return { claim_id: addClaim(world, orderFor(world, businessId, params.id), problem).claim_id };
    },

    'POST /claims/:id/escalate': (call, buyer) => changeClaim(call, buyer, { status: 'ESCALATED' }),
    'POST /claims/:id/withdraw': (call, buyer) => changeClaim(call, buyer, { status: 'WITHDRAWN' }),
  }),
};
