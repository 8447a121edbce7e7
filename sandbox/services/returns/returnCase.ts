/*
 * Shows a return to its customer: its state, where the item goes, how far the money is and what
 * the refund consists of. No timer ends an overdue return; `expire` does so when somebody looks at
 * it, and writes the new state into the stored return. Views therefore have to call it before they
 * read the state. Sales of used goods get a shorter view, without inspection, fees or breakdown.
 */
import type { ItemReturn } from '../../records/itemReturn';
import { PICKUP_POINTS } from '../../samples/pickupPoints';
import type { World } from '../../server/World';
import { bringsNoMoney, leftToRefund } from '../shopping/refundOrder';
import type { BoughtItem } from './boughtItem';
import { returnEstimate } from './returnEstimate';
import { returnPlaces, usedReturnPoint } from './returnPlaces';
import { packaging, refundBreakdown, returnCost } from './returnTerms';

const HANDOVER_MS = 72 * 3600 * 1000;
/**
 * The states in which the refund is agreed, and the customer may choose how to get it.
 */
const APPROVED = ['MERCHANT_APPROVED_PAYBACK', 'OPERATIONS_APPROVED_PAYBACK', 'SELLER_COLLECTED'];

/**
 * For a used item the order alone decides the place, and the `pointId` of the return is ignored.
 */
function pointOf(item: BoughtItem, { pointId }: ItemReturn) {
  if (item.order.isSecondHand) return usedReturnPoint(item.order);
  const isIt = ({ id }: { id: string }) => id === pointId;
  // Looks first among the places offered for this item, which may be the shop itself, then among
  // all pickup points, and at last takes the first of those.
  return returnPlaces(item).options.find(isIt) ?? PICKUP_POINTS.find(isIt) ?? PICKUP_POINTS[0];
}

/**
 * This limits handing the item over, 72 hours from the request. The deadline for asking at all is
 * a separate one in `piecesLeft.ts`.
 */
const deadlineOf = ({ requestedAt }: ItemReturn) => Date.parse(requestedAt) + HANDOVER_MS;

/** Ends a return whose item was not handed over in time. */
export function expire(world: World, one: ItemReturn): ItemReturn {
  // Only a return still waiting for handover can expire, and the deadline itself is already too
  // late: requested on Monday at 10:00, it ends on Thursday at 10:00.
  if (one.state === 'RETURN_REQUESTED' && world.now() >= deadlineOf(one)) one.state = 'HANDOVER_EXPIRED';
  return one;
}

/** How far the money for a return is; nothing while nobody has agreed to it. */
export function returnMoney({ state, isPayoutChosen, isPaid }: ItemReturn) {
  // `isPaid` is tested before the approval, so a return that was paid shows REFUNDED whatever its
  // state.
  if (state === 'REFUND_COMPLETED' || isPaid) return { money_state: 'REFUNDED', refund_payout_status: 'PAID' };
  if (!APPROVED.includes(state)) return {};
  return isPayoutChosen
    ? { money_state: 'REFUND_IN_PROGRESS', refund_payout_status: 'PROVIDER_SENT' }
    : { money_state: 'REFUNDABLE' };
}

/** A return as its customer sees it. */
export function returnCase(world: World, item: BoughtItem, one: ItemReturn) {
  // Must come before the next line, which copies the state out of the return.
  expire(world, one);
  const { id, state, quantity, condition, evidence, refund, fee, isPayoutChosen, requestedAt } = one;
  const isPersonal = item.order.isSecondHand;
  const isRequested = state === 'RETURN_REQUESTED';
  const point = pointOf(item, one);
  const estimate = returnEstimate(state, requestedAt);
  // The tracking number takes the last part of the id, filled up to six digits: an id ending in
  // "-42" gives RET-000042. For the breakdown, this return's own refund is added back to what is
  // left, so that it doesn't count as an earlier one.
  return {
    return_case_id: id,
    state,
    personal_sale: isPersonal,
    quantity,
    ...returnMoney(one),
    refund_amount: String(refund),
    destination: isRequested ? { name: point?.name, address: point?.address } : null,
    handover_deadline_at: new Date(deadlineOf(one)).toISOString(),
    return_tracking_number: `RET-${id.split('-').at(-1)?.padStart(6, '0')}`,
    ...(!isPersonal && {
      evidence: evidence.map((kind) => ({ kind })),
      packaging: packaging(item.order),
      available_choices: APPROVED.includes(state) && !isPayoutChosen ? ['REFUND'] : [],
      second_point: state === 'AWAITING_SECOND_HANDOVER' ? { name: point?.name } : null,
      merchant_decision_reason: state === 'AWAITING_SECOND_HANDOVER' ? 'The item has been used.' : null,
      collection_pin_issued: one.collectionPin !== undefined,
      declared_condition: condition,
      return_cost: returnCost(item.order, fee),
      estimate: { current: estimate, original: estimate, later_than_first_estimated: false },
      refund_calculation: bringsNoMoney(one)
        ? null
        : refundBreakdown(item, { quantity, fee, left: leftToRefund(world, item.part) + refund }),
    }),
  };
}
