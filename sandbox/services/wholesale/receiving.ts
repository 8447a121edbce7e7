/*
 * Records what a buyer counts when goods arrive, and works out what is still to be counted.
 * Receipts are the only source: no running total is stored, and countedLines adds them up again at
 * each call. receivingSheet shows that state, and receiveGoods checks a new count against it,
 * saves a receipt, opens claims for bad goods and then updates the order's receipt status.
 */
import { type CountedLine, type GoodsReceipt, goodsReceiptsIn } from '../../records/goodsReceipt';
import { numberFrom } from '../../records/idOf';
import { newId } from '../../records/newId';
import type { WholesaleOrder } from '../../records/wholesaleOrder';
import { record, text } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { addClaim } from './claims';
import { changeOrder } from './orders';
import { lineView } from './orderView';

/**
 * The sequence matters: receiveGoods unpacks its numbers by position in this list.
 */
const COUNTS = ['accepted', 'damaged', 'rejected', 'missing', 'excess'] as const;

/** The problem that each count of bad goods opens. */
const PROBLEMS = [
  ['damaged', 'DAMAGED', 'Damaged when the goods were counted.'],
  ['rejected', 'WRONG_ITEM', 'Wrong goods when they were counted.'],
  ['missing', 'SHORT_SHIPMENT', 'Missing when the goods were counted.'],
] as const;

const receiptsOf = (world: World, order: WholesaleOrder) =>
  goodsReceiptsIn(world).filter(({ orderId }) => orderId === order.id);

/** The lines of an order with what was counted of them so far. */
function countedLines(world: World, order: WholesaleOrder) {
  // An order can be counted in several goes, so the lines of all its receipts are put together
  // first.
  const counts = receiptsOf(world, order).flatMap(({ lines }) => lines);
  return order.lines.map((one) => {
    const line = lineView(world, order, one);
    const mine = counts.filter(({ lineId }) => lineId === line.line_id);
    // Adds up one kind of count, over all counts of this line unless a narrower list is given.
    const sum = (name: (typeof COUNTS)[number], of = mine) => of.reduce((all, count) => all + count[name], 0);
    const [accepted, damaged, rejected, missing] = [sum('accepted'), sum('damaged'), sum('rejected'), sum('missing')];
    const posted = mine.filter(({ postedAt }) => postedAt !== null);
    // With 10 ordered, 6 accepted, 1 damaged and 1 missing, 2 are outstanding. Excess goods were
    // never ordered, so they don't lower that number. Posted units count single pieces: 3 posted
    // packs of 12 make 36.
    return {
      ...line,
      ...{ accepted, damaged, rejected, missing },
      outstanding: line.quantity - accepted - damaged - rejected - missing,
      base_units_posted: sum('accepted', posted) * (line.units_per_trade_unit ?? 1),
    };
  });
}

export function receivingSheet(world: World, order: WholesaleOrder) {
  const lines = countedLines(world, order);
  // Goods without a pack size count as one piece per unit.
  const piecesOf = (id: string) => lines.find(({ line_id }) => line_id === id)?.units_per_trade_unit ?? 1;
  return {
    can_receive: ['DELIVERED', 'COMPLETED'].includes(order.lifecycle) && order.receiptStatus !== 'CLOSED',
    receipt_status: order.receiptStatus ?? 'AWAITING_RECEIPT',
    lines: lines.map((line) => ({
      ...line,
      stock_listing_choices: [
        { id: `shelf-${line.merchant_product_id}`, label: line.product_name },
        // Goods that come in packs may be sold by the pack as well.
        ...(line.units_per_trade_unit
          ? [{ id: `pack-${line.merchant_product_id}`, label: `${line.product_name}, full pack` }]
          : []),
      ],
    })),
    receipts: receiptsOf(world, order).map((receipt) => ({
      receipt_id: receipt.id,
      receipt_number: receipt.number,
      at: receipt.at,
      lines: receipt.lines.map(({ id, lineId, accepted, postedAt }) => ({
        receipt_line_id: id,
        po_line_id: lineId,
        accepted,
        base_units: accepted * piecesOf(lineId),
        posted_at: postedAt,
        posting_note: null,
        buyer_merchant_product_id: null,
      })),
    })),
  };
}

/** Saves a count of goods. The same count sent again changes nothing. */
export function receiveGoods(world: World, order: WholesaleOrder, body: Record<string, unknown>): GoodsReceipt {
  // The key is looked up before any other check. By the time a count is sent again, its own first
  // copy has already lowered what is outstanding, so the later checks would refuse it.
  const key = text(body.idempotency_key);
  const known = receiptsOf(world, order).find((receipt) => receipt.key === key);
  if (known) return known;
  const sheet = receivingSheet(world, order);
  if (!key || !sheet.can_receive) throw new Refusal(409, 'The goods of this order cannot be counted now.');
  const id = newId('receipt');
  const lines = (Array.isArray(body.lines) ? body.lines : []).map(record).map((wanted, index): CountedLine => {
    const line = sheet.lines.find(({ line_id }) => line_id === wanted.po_line_id);
    // The client sends back the outstanding number it was shown. If another count was saved in
    // between, the numbers differ and the whole count is refused.
    if (!line || line.outstanding !== wanted.expected_outstanding) {
      throw new Refusal(409, 'Somebody else has counted these goods. Count them again.');
    }
    const [accepted = 0, damaged = 0, rejected = 0, missing = 0, excess = 0] = COUNTS.map((name) =>
      Number(wanted[name] ?? 0),
    );
    // Excess is left out of this sum because it is by nature more than what was ordered.
    if (accepted + damaged + rejected + missing > line.outstanding) throw new Refusal(422, 'These are too many goods.');
    return {
      id: `${id}-line-${index + 1}`,
      lineId: line.line_id,
      ...{ accepted, damaged, rejected, missing, excess },
      postedAt: null,
    };
  });
  // Nothing has been stored up to here, so a refusal above leaves no half-saved count behind.
  if (lines.length === 0) throw new Refusal(400, 'No goods were counted.');
  const receipt = { id, number: `GR-${numberFrom(id)}`, key, orderId: order.id, at: world.timeIn(0), lines };
  // The receipt has to be stored before countedLines runs again below, or the new status would
  // miss this count.
  goodsReceiptsIn(world).unshift(receipt);
  for (const counted of lines) {
    const line = sheet.lines.find(({ line_id }) => line_id === counted.lineId);
    // One claim is opened for each kind of problem on each line. Two damaged units at 2500.00
    // claim "5000.00"; a zero opens none, and neither does excess, which isn't in PROBLEMS.
    for (const [name, kind, reason] of PROBLEMS) {
      const quantity = counted[name];
      if (!line || quantity === 0) continue;
      const { trade_unit, product_name, photo_url } = line;
      const amount_claimed = (Number(line.unit_price) * quantity).toFixed(2);
      addClaim(world, order, { kind, reason, quantity, trade_unit, product_name, photo_url, amount_claimed });
    }
  }
  // One line with anything outstanding keeps the whole order at PARTIALLY_RECEIVED.
  const isAll = countedLines(world, order).every(({ outstanding }) => outstanding === 0);
  changeOrder(world, order, 'GOODS_COUNTED', { receiptStatus: isAll ? 'FULLY_RECEIVED' : 'PARTIALLY_RECEIVED' });
  return receipt;
}
