import { AnswerAlert, Button, InlineAlert } from '@marevo/ui';
import type { OrderPaymentState } from './useOrderPaymentPart';

/**
 * Asks the provider what became of a payment, and tells when nobody knows. It stands below the ways to pay, so that they
 * stay in place, and what is told comes into view together with the button that helps.
 */
export function PaymentCheck({ payment }: { payment: OrderPaymentState }) {
  const { summary, online, readFailed, running, canCheck, isUnclear, waiting, notice } = payment;
  // The money may be gone although the payment is said to have failed.
  const wasTried = summary !== undefined && summary.attempts.length > 0;
  return (
    <>
      {(wasTried || waiting || isUnclear || readFailed) && (
        <Button
          block
          variant={isUnclear ? 'primary' : 'secondary'}
          loading={running === 'check'}
          disabled={!canCheck}
          onPress={() => void payment.check()}
        >
          Check payment
        </Button>
      )}
      {notice && <AnswerAlert tone="alert">{notice}</AnswerAlert>}
      {(!online || readFailed) && (
        <InlineAlert tone="warning">
          Could not check payment. If you already paid, do not pay again until Marevo checks it.
        </InlineAlert>
      )}
    </>
  );
}
