import { isOutcomeOpen, perOwner, ViewStore } from '@marevo/ui/writes';
import { requestCancellation } from '../../api/calls/refunds';
import { type ClientSession, currentSession } from '../../api/clientSession';

/**
 * The parts of orders that the customer has asked the assistant to cancel. Each request opens a refund, so none is sent
 * twice: only after a refusal may the part be asked for again.
 */
export class LineCancellations extends ViewStore<{ asked: ReadonlySet<string> }> {
  constructor() {
    super({ asked: new Set() });
  }

  /** Answers whether the request went out; a second tap does nothing. */
  async request(orderLineId: string, amount: string): Promise<boolean> {
    const { asked } = this.view;
    if (asked.has(orderLineId)) return false;
    this.show({ asked: new Set([...asked, orderLineId]) });
    try {
      await requestCancellation({ orderLineId, reasonCode: 'CHANGED_MIND', amount: Number(amount) });
      return true;
    } catch (error) {
      const others = [...this.view.asked].filter((id) => id !== orderLineId);
      if (!isOutcomeOpen(error)) this.show({ asked: new Set(others) });
      throw error;
    }
  }
}

const all = perOwner((_: ClientSession, _all) => new LineCancellations());

export const lineCancellations = () => all(currentSession(), 'all');
