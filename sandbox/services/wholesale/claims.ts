import { newId } from '../../records/newId';
import { type WholesaleClaim, wholesaleClaimsIn } from '../../records/wholesaleClaim';
import type { WholesaleOrder } from '../../records/wholesaleOrder';
import type { World } from '../../server/World';
import { shopView } from './offers';
import { businessName } from './places';

/** A buyer's problem with an order, which waits for the shop. */
export function addClaim(
  world: World,
  { businessId, id, number, shopId }: WholesaleOrder,
  fields: { kind: string; reason: string; [field: string]: unknown },
): WholesaleClaim {
  const claim: WholesaleClaim = {
    claim_id: newId('claim'),
    businessId,
    purchase_order_id: id,
    po_number: number,
    status: 'OPEN',
    quantity: 0,
    wholesaler: shopView(shopId).business_name,
    buyer: businessName(world, businessId),
    updated_at: world.timeIn(0),
    ...fields,
  };
  wholesaleClaimsIn(world).unshift(claim);
  return claim;
}
