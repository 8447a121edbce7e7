import { ActionStore } from './ActionStore';
import { isOutcomeUnclear } from './answers/isOutcomeUnclear';
import { perRun } from './perRun';

interface PaymentWorkView {
  /** The action on its way. */
  running?: string;
  /** What became of a payment is not known: no other may begin until it is. */
  isUnclear: boolean;
  /** The server has taken that payment, but does not show it yet. */
  isTaken?: boolean;
  /** How many tries to pay there were before it, where that is known. */
  triesBefore?: number;
}

/**
 * What this phone does about the payment of one order or fee. Everything on screen that can pay it shares this, and it
 * outlives the screens: only one action runs at a time, and a payment that may have gone through is not made again.
 */
class PaymentWork extends ActionStore<PaymentWorkView> {
  constructor() {
    super({ isUnclear: false });
  }

  /** For the one call that takes money. */
  async pay<Answer>(call: () => Promise<Answer>, triesBefore?: number): Promise<Answer> {
    try {
      return await call();
    } catch (error) {
      if (isOutcomeUnclear(error)) this.show({ isUnclear: true, isTaken: false, triesBefore });
      throw error;
    }
  }

  /** A payment goes out, and only the provider can say what becomes of it. */
  noteSent(triesBefore?: number): void {
    this.show({ isUnclear: true, isTaken: true, triesBefore });
  }

  /** It is known what became of the payment: another one may begin. */
  noteChecked(): void {
    this.show({ isUnclear: false });
  }
}

/** The name says which order or fee is paid. */
export const paymentWork = perRun(() => new PaymentWork());
