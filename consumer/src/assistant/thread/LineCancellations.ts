import { perOwner, ViewStore } from '@marevo/ui/writes';
import type { QueryClient } from '@tanstack/react-query';
import { type ClientSession, currentSession } from '../../api/clientSession';
import { cancelLine } from '../../orders/lines/cancelLine';

interface Proposal {
  /** Names its place in the conversation. */
  key: string;
  orderLineId: string;
  amount: string;
}

/** The proposals to cancel a part of an order that the customer has confirmed. After a failure, they may try again. */
export class LineCancellations extends ViewStore<{ confirmed: ReadonlySet<string> }> {
  constructor() {
    super({ confirmed: new Set() });
  }

  /** Returns whether the cancellation is requested. A second tap does nothing. */
  async confirm({ key, orderLineId, amount }: Proposal, queries: QueryClient): Promise<boolean> {
    if (this.view.confirmed.has(key)) return false;
    this.show({ confirmed: new Set([...this.view.confirmed, key]) });
    try {
      await cancelLine(queries, { orderLineId, reasonCode: 'CHANGED_MIND', amount: Number(amount) });
      return true;
    } catch (error) {
      this.show({ confirmed: new Set([...this.view.confirmed].filter((one) => one !== key)) });
      throw error;
    }
  }
}

const all = perOwner((_: ClientSession, _all) => new LineCancellations());

export const lineCancellations = () => all(currentSession(), 'all');
