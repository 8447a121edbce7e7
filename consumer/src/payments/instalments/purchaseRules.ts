/*
 * Derives from the fields of one purchase what its card shows and offers, and words the state of a
 * pending payment. The state lists come first, and stock, order and payment then narrow what they
 * allow.
 */
import type { InstalmentState } from '@marevo/ui';
import type { InstalmentPurchase, PendingInstalmentPayment } from '../../records/payments/instalmentRecords';

/**
 * The satisfies clause has the compiler check these names, while the type string[] lets includes
 * take a state that is not among them.
 */
const HAS_DEADLINE: readonly string[] = ['ACTIVE', 'GRACE_PERIOD', 'SUSPENDED'] satisfies InstalmentState[];
const IS_OPEN: readonly string[] = [...HAS_DEADLINE, 'AWAITING_INITIAL_PAYMENT', 'FULLY_PAID'];

/** What the card of a purchase shows and offers. */
export function purchaseRules({ state, stockProblem, deadline, orderId, pendingPayment }: InstalmentPurchase) {
  const isOpen = IS_OPEN.includes(state);
  return {
    showsRemaining: isOpen && !stockProblem,
    deadline: (HAS_DEADLINE.includes(state) && deadline) || undefined,
    // Money that may be on its way must first arrive or fail.
    canCancel: isOpen && !orderId && (!pendingPayment || ['READY', 'HELD'].includes(pendingPayment.state)),
    canCheckPayment: pendingPayment != null && ['SENDING', 'UNKNOWN'].includes(pendingPayment.state),
  };
}

/**
 * States other than READY and HELD, such as SENDING and UNKNOWN, count as waiting.
 */
export const pendingPaymentText = ({ state }: PendingInstalmentPayment): string =>
  state === 'READY'
    ? 'Payment not sent'
    : state === 'HELD'
      ? 'Payment needs checking by Marevo'
      : 'Waiting for payment confirmation';
