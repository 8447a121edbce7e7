import { Button, InlineAlert, paymentMethodName, ThemedText } from '@marevo/ui';
import type { Deal } from '../useDeal';
import type { SentPayment } from './sentPayment';
import type { DealPayment } from './useDealPayment';

interface SentPaymentNoticeProps {
  deal: Deal;
  payment: DealPayment;
  sent: SentPayment;
}

/** For a payment that got no answer: the buyer checks it first, and can then only send the same one again. */
export function SentPaymentNotice({ deal, payment, sent: { body } }: SentPaymentNoticeProps) {
  const { kind, online, running, busy, ready } = deal;
  const price = kind.price(body.expected_currency, body.expected_amount);
  if (deal.isPaymentUnclear) {
    // The payment was sent from a page that the buyer has left since.
    const isOnItsWay = running === 'pay';
    return (
      <>
        <InlineAlert tone="warning">
          {isOnItsWay
            ? `Your payment of ${price} is being sent. Wait for the answer.`
            : `Your payment of ${price} may have gone through. Check it before you do anything else.`}
        </InlineAlert>
        <Button block disabled={!online || busy} loading={running === 'check' || isOnItsWay} onPress={payment.check}>
          Check payment
        </Button>
      </>
    );
  }
  return (
    <>
      <InlineAlert tone="warning">
        Marevo has not received your payment yet. You can send the same payment again: it is only taken once.
      </InlineAlert>
      <ThemedText variant="subheading">{`Confirm payment of ${price} using ${paymentMethodName(body.rail)}.`}</ThemedText>
      <Button block disabled={!ready} loading={running === 'pay'} onPress={payment.payAgain}>
        {`Pay ${price}`}
      </Button>
    </>
  );
}
