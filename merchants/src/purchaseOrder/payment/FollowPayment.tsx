import { AnswerAlert, Button, InlineAlert, IntoView } from '@marevo/ui';
import { useState } from 'react';
import { followUpText } from './orderPayment';
import type { BuyerPayment } from './useBuyerPayment';

/** What can be done about a payment that was sent: anything but paying again. */
export function FollowPayment({ payment }: { payment: BuyerPayment }) {
  const { order, mayPay, disabled, running, check, continueCard, checkFailure, hasPageFailed } = payment;
  /** The payment is being sent now. If the user comes back to an earlier one instead, the page stays where it is. */
  const [isNew] = useState(running === 'pay');
  const isClosed = disabled || running !== undefined;
  return (
    <>
      <IntoView on={isNew ? undefined : 0}>
        <InlineAlert tone="warning">{running === 'pay' ? 'Sending payment request…' : followUpText(order)}</InlineAlert>
      </IntoView>
      {order.payment_review?.checkout_url && mayPay && (
        <Button block disabled={isClosed} onPress={() => void continueCard()}>
          Continue card payment
        </Button>
      )}
      <Button block variant="secondary" disabled={isClosed} loading={running === 'check'} onPress={() => void check()}>
        {running === 'check' ? 'Checking…' : 'Check payment'}
      </Button>
      {checkFailure && <AnswerAlert tone="warning">{checkFailure}</AnswerAlert>}
      {hasPageFailed && (
        <AnswerAlert tone="warning">
          Could not open the secure card page. Check payment or try opening the existing page again.
        </AnswerAlert>
      )}
    </>
  );
}
