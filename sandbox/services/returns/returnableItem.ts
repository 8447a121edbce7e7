/*
 * Builds what the returns card of one ordered item says. The item's department decides whether it
 * goes back at all, the state of its order decides whether a deadline counts yet, and an order of
 * second-hand things adds where to bring the item and what comes back for it.
 */
import { acceptedEquipmentIn } from '../../records/itemReturn';
import type { World } from '../../server/World';
import { isFinished } from '../shopping/isFinished';
import type { BoughtItem } from './boughtItem';
import { deadlineOf, departmentOf, goesBack, NO_RETURN, piecesLeft, returnsOf } from './piecesLeft';
import { returnCase } from './returnCase';
import { usedReturnPoint } from './returnPlaces';

const EQUIPMENT = 'tools-equipment';

/** An item of an order as its returns card needs it. */
export function returnableItem(world: World, item: BoughtItem) {
  const { order } = item;
  const department = departmentOf(world, item);
  const isFresh = !goesBack(department);
  const isPersonal = order.isSecondHand;
  // Takes the first return, so the card relies on returnsOf putting the newest one first.
  const [newest] = returnsOf(world, item);
  const point = isPersonal ? usedReturnPoint(order) : undefined;
  // Until the order is finished, the deadline and the blocked reason are both null. The window is
  // closed from the very moment of the deadline, as the comparison is >=.
  return {
    order_line_item_id: item.id,
    product_name: item.name,
    quantity: item.quantity,
    can_request: piecesLeft(world, item) > 0,
    reason_optional: isPersonal,
    return: newest ? returnCase(world, item, newest) : null,
    return_policy: isFresh ? NO_RETURN : null,
    can_report_issue: isFresh && isFinished(order),
    blocked_reason: isFinished(order) && world.now() >= deadlineOf(order) ? 'WINDOW_EXPIRED' : null,
    can_accept_equipment: department === EQUIPMENT && isFinished(order) && !acceptedEquipmentIn(world).has(item.id),
    return_deadline_at: isFinished(order) ? new Date(deadlineOf(order)).toISOString() : null,
    ...(isPersonal && {
      return_point: { name: point?.name, address: point?.address },
      handover_hours: 72,
      estimated_refund_amount: String(item.paid),
    }),
  };
}
