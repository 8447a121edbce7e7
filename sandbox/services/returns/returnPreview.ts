/*
 * Checks what a customer wants to send back and works out, without storing anything, what that
 * would cost and bring. Malformed choices are refused with an error. A well-formed request that
 * can't be granted still gets a full preview, with the reason in `blocked`. `readChoices` settles
 * the fee, and the refund and cost texts are then built from that same fee.
 */
import type { Order } from '../../records/order';
import type { Call } from '../../server/Family';
import { text } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { isCollectedAtShop } from '../shopping/isCollectedAtShop';
import { leftToRefund } from '../shopping/refundOrder';
import { type BoughtItem, boughtItem, paidForPieces } from './boughtItem';
import { piecesLeft } from './piecesLeft';
import { returnEstimate } from './returnEstimate';
import { packaging, RETURN_FEE, refundBreakdown, returnCost } from './returnTerms';

/** Reasons for which the customer pays the way back. */
const OWN_REASONS = ['CHANGED_MIND', 'WRONG_SIZE_OR_VARIANT'];
/**
 * The reasons after the customer's own ones make the shop pay the way back, and OTHER is among
 * them.
 */
const REASONS = [
  ...OWN_REASONS,
  'WRONG_ITEM',
  'NOT_AS_DESCRIBED',
  'DEFECTIVE',
  'MISSING_PARTS',
  'DAMAGED_ON_ARRIVAL',
  'OTHER',
];
const CONDITIONS = ['UNOPENED', 'OPENED_UNUSED', 'USED_GOOD', 'USED_DAMAGED', 'DAMAGED', 'INCOMPLETE'];

/**
 * Checks what the customer chose for a return. Taking the item back to the shop costs nothing, and no way back costs
 * more than was paid for what goes back.
 */
export function readChoices(call: Call, order: Order) {
  const { body } = call;
  // Text such as "2" is accepted. A missing value becomes NaN, which the whole-number test below
  // refuses.
  const quantity = Number(body.quantity);
  const reasonCode = text(body.reasonCode);
  const condition = text(body.declaredCondition);
  // Checks the form of the number only. Whether so many pieces may still go back is decided by
  // `problem`, so a caller that acts on these choices has to ask `piecesLeft` too.
  if (!Number.isInteger(quantity) || quantity < 1) throw new Refusal(400, 'Say how many items go back.');
  const isKnown = REASONS.includes(reasonCode) && CONDITIONS.includes(condition);
  if (!isKnown || typeof body.originalPackagingAvailable !== 'boolean') {
    throw new Refusal(400, 'Say why the item goes back, and what it is like.');
  }
  // Both must hold: a reason of the customer's own, and an order that was not collected at the
  // shop.
  const isOwnCost = OWN_REASONS.includes(reasonCode) && !isCollectedAtShop(order);
  // The cap keeps the refund from going below zero: for pieces that cost 2,000 the fee is 2,000
  // and not 3,000, and nothing comes back.
  return {
    quantity,
    condition,
    fee: isOwnCost ? Math.min(RETURN_FEE, paidForPieces(boughtItem(call, order), quantity)) : 0,
    pointId: text(body.destinationId),
  };
}

/** What a return would cost and bring. */
export function returnPreview(call: Call, order: Order) {
  const choices = readChoices(call, order);
  const item = boughtItem(call, order);
  // Null means that the return can be requested, hence the negation in `can_request`.
  const blocked = problem(call.world, item, choices.quantity);
  return {
    can_request: !blocked,
    blocked,
    decision: {
      conditions: ['Bring all parts and accessories.', 'The item is inspected before the refund is approved.'],
      packaging: packaging(order),
      cost: returnCost(order, choices.fee),
      evidence_required: false,
    },
    refund: refundBreakdown(item, { ...choices, left: leftToRefund(call.world, item.part) }),
    estimate: returnEstimate('RETURN_REQUESTED', call.world.timeIn(0)),
  };
}

function problem(world: World, item: BoughtItem, quantity: number) {
  // Zero covers several cases, such as a passed deadline, goods that never go back or another
  // return still open, and they share one message.
  const left = piecesLeft(world, item);
  if (left === 0) return 'This item cannot be returned.';
  return quantity > left ? `Only ${left} of these can still be returned.` : null;
}
