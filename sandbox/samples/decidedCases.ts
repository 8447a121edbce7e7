/*
 * Places one delivered order and builds disputes, a refund, returns and requests for help on it.
 * The order comes first, because lineOf and itemOf read the ids of its parts and items from it.
 * The further fields come after the records they belong to, since they select them by id. All
 * times are counted from the world's time.
 */
import { helpRequest, helpRequestsIn } from '../records/deliveryHelp';
import { dispute, disputesIn } from '../records/dispute';
import { itemReturn, itemReturnsIn } from '../records/itemReturn';
import { refund, refundsIn } from '../records/refund';
import { furtherFieldsIn } from '../server/furtherFields';
import type { World } from '../server/World';
import { boughtItems } from '../services/returns/boughtItem';
import { shopParts } from '../services/shopping/orderView';
import { addOrders } from './addOrders';
import { ordered } from './customerShopping';

const HOUR = 3600;

/** A large order that came three days ago, and what its customer and Marevo have settled since, in part or in full. */
export function addDecidedCases(world: World, customerId: string): void {
  // The goods come from five shops. Four of them get a dispute below, and bukoto-hardware stays
  // without one.
  const bought = addOrders(world, customerId)('MRV-104401', 6, {
    state: 'COMPLETE',
    deliveryStates: ['DELIVERED'],
    items: ordered(world, {
      'super-rice-5-kg--kasozi': 1,
      'maize-flour-2-kg--kasozi': 2,
      'sugar-1-kg--kasozi': 4,
      'black-tea-250-g--kasozi': 1,
      'washing-powder-1-kg--kasozi': 1,
      'toothpaste-100-ml--kasozi': 2,
      'exercise-books-12-pieces--owino': 3,
      'pens-10-pieces--owino': 1,
      'jerrycan-20-litres--owino': 2,
      'tray-of-30-eggs--nakasero-fresh': 2,
      'claw-hammer--bukoto-hardware': 1,
      'phone-with-radio-and-torch--phone-centre': 2,
      'steam-iron--phone-centre': 1,
    }),
  });
  // This is the order's own list, not a copy, so the lower price below changes the order itself.
  // The first item is the rice, the first key above.
  const { id: orderId, items } = bought;
  // One thing costs more today than when it was bought.
  if (items[0]) items[0].price -= 1_500;
  // Falls back to an empty string when the order has nothing from the shop, so a misspelt id
  // raises no error here.
  const lineOf = (shopId: string) => shopParts(bought).find(({ shop }) => shop.id === shopId)?.lineId ?? '';
  // Expects the id of the product without the shop: steam-iron, not steam-iron--phone-centre.
  const itemOf = (productId: string) => boughtItems(bought).find((item) => item.productId === productId)?.id ?? '';

  const openedAt = world.timeIn(-20 * HOUR);
  // Common to the four disputes. Each spreads it first, so keys written after it win: wantsPhoto
  // replaces the evidence with an empty list.
  const report = { orderId, openedAt, evidence: ['PHOTO'] };
  const asksBack = dispute({
    ...report,
    lineId: lineOf('owino'),
    type: 'MISSING_PARTS',
    question: 'Were the pens in the same bag as the books?',
  });
  const paidBack = dispute({
    ...report,
    lineId: lineOf('kasozi'),
    type: 'WRONG_ITEM',
    resolution: 'The shop sent the wrong sugar. You get UGX 4,800 back, and you may keep it.',
  });
  const refused = dispute({
    ...report,
    lineId: lineOf('phone-centre'),
    type: 'DEFECTIVE',
    resolution: 'The photo shows that the phone fell. The shop doesn’t have to pay for it.',
  });
  const wantsPhoto = dispute({ ...report, lineId: lineOf('nakasero-fresh'), type: 'DAMAGED_ITEM', evidence: [] });
  disputesIn(world).push(wantsPhoto, asksBack, paidBack, refused);

  // The amount is 4 * 4,800, for the four packets of sugar in the order. The decision among the
  // further fields approves 4,800 of it, for the one wrong packet.
  const inPart = refund({ orderId, lineId: lineOf('kasozi'), amount: 19_200, status: 'POSTED', payout: 'PAID' });
  refundsIn(world).push(inPart);
  // Its refund is also reported as estimated_refund further down, next to a deduction of 15,000.
  // That text is made from this record, so the two amounts stay equal.
  const ironBack = itemReturn({
    orderId,
    itemId: itemOf('steam-iron'),
    state: 'OPERATIONS_APPROVED_PAYBACK',
    condition: 'OPENED_UNUSED',
    requestedAt: openedAt,
    refund: 73_000,
    isPayoutChosen: true,
  });
  // Still waits for a decision, unlike the iron. The automatic refund that is added for it below
  // lies 48 hours ahead.
  const phoneBack = itemReturn({
    orderId,
    itemId: itemOf('phone-with-radio-and-torch'),
    state: 'AWAITING_OPERATIONS_DECISION',
    condition: 'OPENED_UNUSED',
    requestedAt: openedAt,
    refund: 62_000,
  });
  itemReturnsIn(world).push(ironBack, phoneBack);
  // Two entries share the path of the disputes and two that of the returns, so only the id in
  // where tells them apart.
  furtherFieldsIn(world).push(
    {
      path: '/consumer/disputes',
      where: { dispute_id: paidBack.id },
      fields: { refund_note: 'The money goes to the account that paid.' },
    },
    {
      path: '/consumer/disputes',
      where: { dispute_id: asksBack.id },
      fields: {
        estimate: null,
        estimate_text: 'The day is not known yet.',
        overdue_text: 'This takes longer than planned.',
        evidence_requirement: { included_items: ['Ten pens', 'A bag'] },
      },
    },
    {
      path: '/consumer/orders/*/returns',
      where: { return_case_id: phoneBack.id },
      fields: { auto_refund_at: world.timeIn(48 * HOUR) },
    },
    {
      path: '/consumer/orders/*/refund-decisions',
      where: { refund_id: inPart.id },
      fields: {
        refund_status: 'COMPLETED',
        refund_status_text: 'Sent',
        decision: {
          decision: 'PARTIALLY_APPROVED',
          amount_approved: '4800',
          reason: 'One of the four packets was wrong.',
        },
      },
    },
    {
      path: '/consumer/orders/*/returns',
      where: { return_case_id: ironBack.id },
      fields: {
        operations_decision_reason: 'The cup for the water was missing.',
        inspected_condition: 'INCOMPLETE',
        refund_calculation: {
          deductions: [{ label: 'Missing cup', amount: '15000' }],
          estimated_refund: String(ironBack.refund),
        },
      },
    },
  );

  // Both requests were made 75 hours ago. The new latest time of the delayed delivery is 72 hours
  // ago, three hours after the request.
  const asked = { status: 'RESOLVED', created_at: world.timeIn(-75 * HOUR) };
  // Both requests go into one call, because a second set for the same order would replace the
  // first list.
  helpRequestsIn(world).set(orderId, [
    helpRequest({
      ...asked,
      type: 'ADDRESS_CLARIFICATION',
      message: 'The gate is blue, opposite the church.',
      resolution: 'The Delivery Partner knows the way now.',
    }),
    helpRequest({
      ...asked,
      type: 'DELIVERY_DELAY',
      message: 'The rice is still not here.',
      resolution: 'The motorcycle broke down. Another one brings it.',
      eta_change: { latest: world.timeIn(-72 * HOUR) },
    }),
  ]);
}
