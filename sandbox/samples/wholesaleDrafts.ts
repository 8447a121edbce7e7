import { NO_POLICY, procurementPoliciesIn } from '../records/procurementPolicy';
import type { World } from '../server/World';
import { addOrder } from '../services/wholesale/orders';
import { registeredPlace } from '../services/wholesale/places';

const DAY = 24 * 3600;

/** A business that books each order on a group: heavy rice from another city to be sent for, and an order of which something is missing. */
export function addWholesaleDrafts(world: World, businessId: string): void {
  procurementPoliciesIn(world).set(businessId, {
    ...NO_POLICY,
    require_cost_centre: true,
    cost_centres: ['Shop in Kisenyi', 'Market stall'],
    updated_at: world.timeIn(-30 * DAY),
  });
  const destination = { type: 'MERCHANT_LOCATION', id: registeredPlace(world, businessId).id } as const;
  const arrived = addOrder(world, {
    businessId,
    shopId: 'owino',
    lines: [{ offerId: 'bulk-maize-flour-2-kg--owino', quantity: 6 }],
    lifecycle: 'COMPLETED',
    costCentre: 'Market stall',
    paid: true,
    payment: { state: 'SUCCEEDED', provider: 'MTN' },
    destination,
    deliveryMode: 'MAREVO_DELIVERY',
    submittedAt: world.timeIn(-5 * DAY),
    refunds: [{ id: 'refund-maize', amount: 60_000, status: 'PROCESSING', reason: 'One bale was missing' }],
  });
  arrived.agreed = Object.fromEntries(arrived.lines.map(({ id }) => [id, 60_000]));
  addOrder(world, {
    businessId,
    shopId: 'pece-traders',
    lines: [{ offerId: 'bulk-brown-rice-50-kg--pece-traders', quantity: 8 }],
    destination,
  });
}
