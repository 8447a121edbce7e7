import { errorMessage, SessionChangedError } from '@marevo/ui';
import { arrivedAnyway, isOutcomeOpen, ViewStore } from '@marevo/ui/writes';
import { type Cancellation, getRefundDecisions, requestCancellation } from '../../api/calls/refunds';
import { captureSessionGuard } from '../../api/clientSession';

interface CancellationView {
  /** The part whose request is on its way. */
  sending?: string;
  failure?: { lineId: string; text: string };
  requested: ReadonlySet<string>;
  /** What the requests have opened. */
  refundIds: readonly string[];
}

/**
 * What this phone has asked to cancel of one order. It outlives the page, since each request opens a refund: no part is
 * asked for twice. The call takes no request key, so a lost one is known by the refund that the order did not have before.
 */
class CancellationWork extends ViewStore<CancellationView> {
  private unclear?: { lineId: string; knownIds: readonly string[] };

  constructor(private readonly orderId: string) {
    super({ requested: new Set(), refundIds: [] });
  }

  /** Answers whether the part is asked for; a tap while another request runs does nothing. */
  async request(cancellation: Cancellation): Promise<boolean> {
    const { orderLineId: lineId } = cancellation;
    if (this.view.sending) return false;
    this.show({ sending: lineId, failure: undefined });
    try {
      await this.send(cancellation);
      return true;
    } catch (error) {
      this.show({ failure: { lineId, text: errorMessage(error, 'Could not request cancellation for that item.') } });
      return false;
    } finally {
      this.show({ sending: undefined });
    }
  }

  forgetFailure = (): void => this.show({ failure: undefined });

  private async send(cancellation: Cancellation): Promise<void> {
    const { orderLineId: lineId } = cancellation;
    const isSameSession = captureSessionGuard();
    const knownIds = await this.readRefunds();
    if (!isSameSession()) throw new SessionChangedError('Account changed. Open your order again.');
    if (this.view.requested.has(lineId)) return;
    try {
      this.noteRequested(lineId, (await requestCancellation(cancellation))?.refund_id);
    } catch (error) {
      if (isOutcomeOpen(error) && this.unclear?.lineId !== lineId) this.unclear = { lineId, knownIds };
      await arrivedAnyway(error, async () => (await this.readRefunds()) && !this.unclear, isOutcomeOpen);
    }
  }

  /** A refund that is new since a request got no answer shows that it has arrived. */
  private async readRefunds(): Promise<readonly string[]> {
    const ids = (await getRefundDecisions(this.orderId)).refunds.map(({ refund_id }) => refund_id);
    const known = [...this.view.refundIds, ...(this.unclear?.knownIds ?? [])];
    const added = ids.find((id) => !known.includes(id));
    if (this.unclear && added) this.noteRequested(this.unclear.lineId, added);
    return ids;
  }

  private noteRequested(lineId: string, refundId: string | null | undefined): void {
    const { requested, refundIds } = this.view;
    if (this.unclear?.lineId === lineId) this.unclear = undefined;
    this.show({
      requested: new Set([...requested, lineId]),
      refundIds: refundId ? [...new Set([...refundIds, refundId])] : refundIds,
    });
  }

  protected override onHidden(): void {
    if (!this.view.sending) this.forgetFailure();
  }
}

const works = new Map<string, CancellationWork>();

export function cancellationWork(orderId: string): CancellationWork {
  const work = works.get(orderId) ?? new CancellationWork(orderId);
  works.set(orderId, work);
  return work;
}
