import { perSignIn, ViewStore } from '@marevo/ui/writes';
import { queryOptions } from '@tanstack/react-query';
import { getRefundDecisions, getRefundStatus, type RefundDecision } from '../../api/calls/refunds';
import { accountKey } from '../../api/clientSession';
import type { OrderLine } from '../../records/orders/orderRecord';

interface Part {
  amount: number;
  /** No other part of the order costs the same. */
  isOnlyOne: boolean;
  /** What the other parts cost. */
  others: readonly number[];
}

interface RequestedPart extends Part {
  /** The refunds that the order had before the request. */
  before: readonly string[];
  /** The server has the request. Until then, it is on its way or got no answer. */
  isDone?: boolean;
  /** The refund that the request has opened, once it is known. */
  refundId?: string;
}

/**
 * Only a cancellation's refund begins like this. The refund of a return, or of a part that the shop can't supply, is
 * decided from the start.
 */
const UNDECIDED: ReadonlySet<string | undefined> = new Set(['PENDING', 'REQUESTED']);

export const isUndecided = ({ refund_status }: Pick<RefundDecision, 'refund_status'>): boolean =>
  UNDECIDED.has(refund_status);

/** The highest tax that a shop adds, and a little more. */
const WITH_TAX = 1.2;

/** The refund of a part may include a tax that the shop has added: it counts unless it may belong to another part. */
function isRefundOf({ amount, others }: Part, refund: RefundDecision): boolean {
  const refunded = Number(refund.amount);
  const mayBeOf = (price: number) => refunded >= price && refunded <= price * WITH_TAX;
  return refunded === amount || (mayBeOf(amount) && !others.some(mayBeOf));
}

/**
 * The parts of one order that somebody has asked to cancel, by their ids. They outlive the screens, so that no part is
 * asked for twice. Refunds don't say for which part they are, so they are told apart by their amounts and by when they
 * came.
 */
class RequestedCancellations extends ViewStore<Readonly<Record<string, RequestedPart>>> {
  private refunds: readonly RefundDecision[] = [];
  /** All parts of the order, as they were last read: for the cart and the checkout, which don't read the order. */
  lines: readonly OrderLine[] = [];

  constructor() {
    super({});
  }

  noteRefunds = (refunds: readonly RefundDecision[]) => {
    this.refunds = refunds;
    for (const [lineId, part] of Object.entries(this.view)) {
      if (part.isDone && !part.refundId) this.show({ [lineId]: { ...part, refundId: this.refundOf(lineId) } });
    }
  };

  /**
   * After tries without an answer, what was noted for the first one counts: the refunds known now may include the one
   * that it has opened.
   */
  noteSending = (lineId: string, part: Omit<RequestedPart, 'before'>) => {
    const last = this.view[lineId];
    if (last && !last.isDone) return;
    const before = this.refunds.map(({ refund_id }) => refund_id);
    this.show({ [lineId]: { ...part, before: last?.refundId ? [...before, last.refundId] : before } });
  };

  noteDone = (lineId: string, refundId = this.refundOf(lineId)) => {
    const part = this.view[lineId];
    if (part) this.show({ [lineId]: { ...part, isDone: true, refundId } });
  };

  private ownRefunds = () => Object.values(this.view).map(({ refundId }) => refundId);

  /**
   * The undecided refund of a request that this phone doesn't remember: it came from the customer's own phone, or was
   * sent before the app was ended.
   */
  waitingRefundOf = (part: Part): string | undefined =>
    part.isOnlyOne ? this.waitingRefundsOf(part)[0]?.refund_id : undefined;

  /** All such refunds that may be for this part, or for another part at the same price. */
  waitingRefundsOf = (part: Part): RefundDecision[] => {
    const own = this.ownRefunds();
    // A refund above the part's price may include its tax, or be for a dearer part after a promo code.
    const isClear = ({ amount }: RefundDecision) =>
      Number(amount) === part.amount || part.others.every((price) => price < Number(amount));
    const waiting = this.refunds.filter((one) => isUndecided(one) && !own.includes(one.refund_id));
    return waiting.filter((one) => isRefundOf(part, one) && isClear(one));
  };

  /**
   * Returns a function that tells, once the refunds were read again, whether a part was cancelled on another phone
   * meanwhile.
   */
  lookOut = () => {
    const known = this.refunds.map(({ refund_id }) => refund_id);
    return () =>
      this.refunds.some((one) => isUndecided(one) && ![...known, ...this.ownRefunds()].includes(one.refund_id));
  };

  /** The refund that a request has opened, for an answer that didn't name it. */
  refundOf = (lineId: string): string | undefined => {
    const { [lineId]: part, ...otherParts } = this.view;
    if (!part) return undefined;
    const others = Object.values(otherParts);
    const known = [...part.before, ...others.map(({ refundId }) => refundId)];
    const opened = this.refunds.filter(
      (refund) =>
        isRefundOf(part, refund) && !known.includes(refund.refund_id) && (part.isOnlyOne || isUndecided(refund)),
    );
    // Each other request for this amount may have opened one of these refunds, so there must be one more.
    const rivals = others.filter(({ amount, refundId }) => amount === part.amount && !refundId);
    return opened[rivals.length]?.refund_id;
  };
}

const orders = perSignIn(() => new RequestedCancellations());

export const requestedCancellations = (orderId: string) => orders(accountKey(orderId));

export const refundDecisionsQuery = (orderId: string) =>
  queryOptions({
    queryKey: ['refund-decisions', orderId],
    queryFn: async () => {
      const requested = requestedCancellations(orderId);
      const answer = await getRefundDecisions(orderId);
      requested.noteRefunds(answer.refunds);
      return answer;
    },
    retry: false,
  });

export const refundStatusQuery = (refundId: string) =>
  queryOptions({ queryKey: ['refund-status', refundId], queryFn: () => getRefundStatus(refundId), retry: false });
