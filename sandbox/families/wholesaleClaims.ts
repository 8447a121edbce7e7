/*
 * Handles claims about wholesale orders from both sides: the buyer opens, escalates or withdraws
 * them, and the seller lists and answers them. Both sides share the helpers for listing and
 * changing, which take a test that says whether a claim is the caller's. For a buyer the test
 * compares business ids, and for a seller it goes through the claim's order to the shop. The two
 * groups of routes are wrapped separately and merged into one table.
 */
import { shopOwnersIn } from '../records/shopOwner';
import { type WholesaleClaim, wholesaleClaimsIn } from '../records/wholesaleClaim';
import { wholesaleOrdersIn } from '../records/wholesaleOrder';
import type { Call, Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { type Buyer, buyerRoutes, memberRoutes } from '../services/wholesale/buyerRoutes';
import { acceptClaim, addClaim, claimView } from '../services/wholesale/claims';
import { orderFor } from '../services/wholesale/orders';

/**
 * The change comes as a function because it may do work of its own, as acceptClaim can. It runs
 * only after the claim is found and its timestamp matches, so a stale answer from a seller never
 * reaches acceptClaim.
 */
function changeClaim(
  { world, params, body }: Call,
  mine: (claim: WholesaleClaim) => boolean,
  change: (claim: WholesaleClaim) => Partial<WholesaleClaim>,
): void {
  const claim = wholesaleClaimsIn(world).find((one) => one.claim_id === params.id && mine(one));
  if (!claim) throw new Refusal(404, 'This problem does not exist.');
  if (claim.updated_at !== body.expected_updated_at)
    throw new Refusal(409, 'This problem has changed. Check it again.');
  Object.assign(claim, change(claim), { updated_at: world.timeIn(0) });
}

const boughtBy =
  ({ businessId }: Buyer) =>
  (claim: WholesaleClaim) =>
    claim.businessId === businessId;

const soldBy =
  ({ world }: Call, { businessId }: Buyer) =>
  ({ purchase_order_id }: WholesaleClaim) => {
    // A member who owns no shop gets undefined here, which matches no order that has a shopId.
    const shopId = shopOwnersIn(world).get(businessId);
    return wholesaleOrdersIn(world).some((order) => order.id === purchase_order_id && order.shopId === shopId);
  };

const claimsOf = ({ world, query }: Call, mine: (claim: WholesaleClaim) => boolean) =>
  wholesaleClaimsIn(world)
    .filter((claim) => mine(claim) && (!query.purchase_order_id || claim.purchase_order_id === query.purchase_order_id))
    .map((claim) => claimView(world, claim));

/** Problems with an order. */
export const family: Family = {
  base: '',
  signedIn: {
    ...buyerRoutes({
      'GET /claims': (call, buyer) => ({ claims: claimsOf(call, boughtBy(buyer)) }),

      'POST /purchase-orders/:id/claims': ({ world, params, body }, { businessId }) => {
        const problem = { kind: text(body.kind), reason: text(body.reason) };
        // The order is looked up with the buyer's businessId before addClaim runs, so a refusal
        // there leaves no claim behind.
        return { claim_id: addClaim(world, orderFor(world, businessId, params.id), problem).claim_id };
      },

      'POST /claims/:id/escalate': (call, buyer) => changeClaim(call, boughtBy(buyer), () => ({ status: 'ESCALATED' })),
      'POST /claims/:id/withdraw': (call, buyer) => changeClaim(call, boughtBy(buyer), () => ({ status: 'WITHDRAWN' })),
    }),

    ...memberRoutes({
      'GET /seller/claims': (call, seller) => ({ claims: claimsOf(call, soldBy(call, seller)) }),
      'POST /seller/claims/:id/respond': (call, seller) =>
        changeClaim(call, soldBy(call, seller), (claim) => ({
          ...(call.body.decision === 'ACCEPT' ? acceptClaim(call.world, claim) : { status: 'SUPPLIER_DISPUTED' }),
          supplier_response: text(call.body.response) || null,
        })),
    }),
  },
};
