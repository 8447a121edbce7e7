import { type Dispute, dispute, disputesIn } from '../records/dispute';
import { ordersIn } from '../records/order';
import type { Shopper } from '../records/shopper';
import type { Call, Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { ugx } from '../services/money/ugx';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { isPhotoNeeded, TO_SHOW } from '../services/shopping/disputeEvidence';
import { orderOf } from '../services/shopping/orderOf';
import { shopParts } from '../services/shopping/orderView';

const HOURS_TO_DECIDE = 48;

const labelOf = (type: string) => (type.charAt(0) + type.slice(1).toLowerCase()).replaceAll('_', ' ');

function stageOf(
  { resolution, replies, question }: Dispute,
  isEvidenceNeeded: boolean,
): [headline: string, stage: string] {
  if (resolution) return ['Decided', 'Marevo has decided on your report.'];
  if (isEvidenceNeeded) return ['Photo needed', 'Marevo needs a photo to check your report.'];
  if (replies.length > 0) return ['Being checked', 'Marevo is reading your reply.'];
  if (question) return ['Question for you', 'Marevo waits for your answer.'];
  return ['Being checked', 'Marevo is checking your report.'];
}

function disputeView(found: Dispute) {
  const { id, number, type, lineId, evidence, replies, question, openedAt, resolution, refund } = found;
  const items = TO_SHOW[type];
  const isOpen = !resolution;
  const isEvidenceNeeded = isPhotoNeeded(found);
  const [headline, stage] = stageOf(found, isEvidenceNeeded);
  return {
    dispute_id: id,
    case_number: number,
    dispute_type: type,
    type_label: labelOf(type),
    order_line_id: lineId,
    headline,
    stage,
    latest_update: replies.length > 0 ? 'We have received your reply.' : (question ?? null),
    overdue_text: null,
    estimate: { to: new Date(Date.parse(openedAt) + HOURS_TO_DECIDE * 3_600_000).toISOString() },
    estimate_text: null,
    resolution: resolution ? { text: resolution } : null,
    refund_note: refund ? `${ugx(refund)} goes to the account that paid.` : null,
    evidence_requirement: {
      requirement: items ? 'PHOTO_OR_VIDEO' : 'NONE_REQUIRED',
      items: items ?? [],
      included_items: [],
      note: items ? 'Take the photo in good light.' : null,
    },
    evidence: evidence.map((kind, index) => ({ evidence_id: `${id}-${index + 1}`, kind })),
    can_add_evidence: isOpen && items !== undefined,
    evidence_needed: isEvidenceNeeded,
    can_reply: isOpen && !isEvidenceNeeded && replies.length === 0,
  };
}

const isOwn = ({ world }: Call, { customerId }: Shopper, { orderId }: Dispute) =>
  ordersIn(world).some((order) => order.id === orderId && order.customerId === customerId);

/** The customer's own open dispute that a path names. */
function disputeOf(call: Call, customer: Shopper): Dispute {
  const found = disputesIn(call.world).find(({ id }) => id === call.params.dispute);
  if (!found || !isOwn(call, customer, found)) throw new Refusal(404, 'This report does not exist.');
  if (found.resolution) throw new Refusal(409, 'This report has been decided.');
  return found;
}

/** Each request opens a dispute, also a second one for the same problem. */
function open(call: Call, customer: Shopper) {
  const order = orderOf(call, customer);
  const [type, description] = [text(call.body.disputeType), text(call.body.description)];
  if (!type || !description) throw new Refusal(400, 'Say what went wrong.');
  const lineIds = shopParts(order).map(({ lineId }) => lineId);
  const lineId = text(call.body.orderLineId) || lineIds[0];
  if (!lineId || !lineIds.includes(lineId)) throw new Refusal(400, 'This item is not in the order.');
  const opened = dispute({ orderId: order.id, lineId, type, description, openedAt: call.world.timeIn(0) });
  disputesIn(call.world).unshift(opened);
  return disputeView(opened);
}

/** Reports of problems with what was ordered, and what the customer adds to them. */
export const family: Family = {
  base: '/consumer',
  signedIn: customerRoutes({
    'GET /disputes': (call, customer) => ({
      disputes: disputesIn(call.world)
        .filter((one) => (!call.query.orderId || one.orderId === call.query.orderId) && isOwn(call, customer, one))
        .map(disputeView),
    }),
    'POST /orders/:order/disputes': open,
    'POST /disputes/:dispute/evidence': (call, customer) => {
      const found = disputeOf(call, customer);
      const kind = text(call.body.kind);
      if (!['PHOTO', 'VIDEO'].includes(kind) || !text(call.body.file)) {
        throw new Refusal(400, 'Send a photo or a video.');
      }
      found.evidence.push(kind);
      return disputeView(found);
    },
    'POST /disputes/:dispute/reply': (call, customer) => {
      const found = disputeOf(call, customer);
      const message = text(call.body.message);
      if (!message) throw new Refusal(400, 'Write your reply.');
      found.replies.push(message);
      return disputeView(found);
    },
  }),
};
