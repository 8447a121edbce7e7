/*
 * Adds three sample orders to one customer's world, along with the records that explain why each
 * is late or contested. An order has to be added before anything is told about it, because the id
 * that `add` returns goes into the path of its further fields or into the line ids of its disputes
 * and refund. The first two orders are explained by further fields, the third by two disputes and
 * a refund.
 */
import { dispute, disputesIn } from '../records/dispute';
import { travelOf } from '../records/orderTravel';
import { refund, refundsIn } from '../records/refund';
import { type FurtherFields, furtherFieldsIn } from '../server/furtherFields';
import type { World } from '../server/World';
import { windowFrom } from '../services/shopping/orderView';
import { scheduleSlots } from '../services/shopping/scheduleSlots';
import { addOrders } from './addOrders';
import { ordered } from './customerShopping';

/** Orders that come later than was said, and all that is told of why: from another city, after a failed delivery, after a report. */
export function addDelayedOrders(world: World, customerId: string): void {
  const add = addOrders(world, customerId);
  // Callers give only the tail of the path: `logistics` for an order with id X is stored under
  // `/consumer/orders/X/logistics`.
  const tell = (orderId: string, path: string, { where, fields }: Omit<FurtherFields, 'path'>) =>
    furtherFieldsIn(world).push({ path: `/consumer/orders/${orderId}/${path}`, where, fields });

  const { id: travels } = add('MRV-104412', 2, {
    state: 'OUT_FOR_DELIVERY',
    fulfilment: 'PICKUP',
    stationId: 'pudo-wandegeya',
    items: ordered(world, { 'brown-rice-1-kg--pece-traders': 5 }),
  });
  Object.assign(travelOf(world, travels), { fromCity: 'Gulu', delay: 'The bridge at Karuma was closed.' });
  tell(travels, 'logistics', { where: { status: 'MOVING' }, fields: { status: 'BEING_REPLANNED' } });
  tell(travels, 'packages', {
    where: { previous_facility: { name: 'Gulu depot' } },
    fields: {
      next_planned_facility: { name: 'Kampala depot' },
      missed_dispatches: [{ text: 'It missed the truck of yesterday evening.' }],
      route_changes: { count: 1 },
      estimate: { current: null, unavailable: true },
    },
  });

  const { id: comesAgain } = add('MRV-104411', 1, {
    state: 'REDELIVERY_SCHEDULED',
    partStates: { kasozi: 'CUSTOMER_CONFIRMATION_PENDING' },
    items: ordered(world, { 'tray-of-30-eggs--nakasero-fresh': 1, 'sugar-1-kg--kasozi': 2 }),
  });
  // Only the first slot is taken. If there is none, `tomorrow` is undefined, and the guards below
  // leave `current` and `expected_by` undefined instead of throwing.
  const [tomorrow] = scheduleSlots(world);
  tell(comesAgain, 'packages', {
    where: { status: 'RETRY_SCHEDULED' },
    fields: {
      estimate: { current: tomorrow && windowFrom(tomorrow.start), note: 'The Delivery Partner calls before.' },
      tracking: { freshness: { expected_next: 'The Delivery Partner sets out', expected_by: tomorrow?.start } },
    },
  });

  // One time serves as the order's last change and as the opening of both disputes, so the three
  // agree.
  const openedAt = world.timeIn(-20 * 3600);
  const { id: orderId } = add('MRV-104410', 9, {
    state: 'DISPUTED',
    changedAt: openedAt,
    partStates: { kasozi: 'RESOLVED_REFUND', owino: 'RESOLVED_RELEASE', 'phone-centre': 'HELD_FOR_INVESTIGATION' },
    items: ordered(world, {
      'black-tea-250-g--kasozi': 2,
      'saucepan-with-lid--owino': 1,
      'fast-charger-with-cable--phone-centre': 1,
    }),
  });
  // The tail must be the shop id of the tea's offer, `kasozi`. The dispute and the refund both
  // spread this object, so they point to the same line.
  const tea = { orderId, lineId: `${orderId}-kasozi` };
  disputesIn(world).push(
    dispute({ orderId, lineId: `${orderId}-phone-centre`, type: 'DEFECTIVE', openedAt }),
    dispute({
      ...tea,
      type: 'WRONG_ITEM',
      openedAt,
      evidence: ['PHOTO'],
      resolution: 'The shop sent another tea. You get your money back.',
      refund: 7_000,
    }),
  );
  // Two packs of tea at 3,500 each make 7,000. The dispute above states the same sum, so change
  // both together.
  refundsIn(world).push(refund({ ...tea, amount: 7_000, status: 'POSTED', payout: 'PAID' }));
}
