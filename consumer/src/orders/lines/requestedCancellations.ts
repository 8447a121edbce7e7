import { perSignIn, ViewStore } from '@marevo/ui/writes';
import type { RefundDecision } from '../../api/calls/refunds';
import { accountKey } from '../../api/clientSession';

interface Requested {
  lineIds: readonly string[];
  /** The refunds that the requests have opened. */
  refundIds: readonly string[];
}

interface Part {
  lineId: string;
  amount: number;
  /** What the other parts of the order cost. */
  otherAmounts: readonly number[];
}

/** What was asked to be cancelled of one order. It outlives the page: no part is asked for twice. */
class RequestedCancellations extends ViewStore<Requested> {
  /** By part, the refunds that the order had before it was asked for. */
  private readonly before = new Map<string, readonly string[]>();

  constructor() {
    super({ lineIds: [], refundIds: [] });
  }

  noteBefore = (lineId: string, refunds: readonly RefundDecision[]) => {
    const ids = refunds.map(({ refund_id }) => refund_id);
    if (!this.before.has(lineId)) this.before.set(lineId, ids);
  };

  /**
   * The refund that a request without an answer has opened. A shop that can't supply its part opens one, too, so it must
   * be of an amount that only this part has.
   */
  refundOf = ({ lineId, amount, otherAmounts }: Part, refunds: readonly RefundDecision[]): string | undefined => {
    const before = this.before.get(lineId);
    if (!before || otherAmounts.includes(amount)) return undefined;
    const known = [...before, ...this.view.refundIds];
    return refunds.find((one) => Number(one.amount) === amount && !known.includes(one.refund_id))?.refund_id;
  };

  noteDone = (lineId: string, refundId: string | null | undefined) => {
    const { lineIds, refundIds } = this.view;
    this.before.delete(lineId);
    this.show({
      lineIds: [...lineIds, lineId],
      refundIds: refundId && !refundIds.includes(refundId) ? [...refundIds, refundId] : refundIds,
    });
  };
}

const orders = perSignIn(() => new RequestedCancellations());

export const requestedCancellations = (orderId: string) => orders(accountKey(orderId));
