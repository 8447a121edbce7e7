/*
 * Chooses what the order's page shows of its payment: only the check and its notices, the form for
 * another way to pay, or the paid or unpaid card. One state from `useOrderPaymentPart` feeds all
 * of these but the form, which gets just the order's id.
 */
import { IntoView } from '@marevo/ui';
import { useState } from 'react';
import { FoodPayment } from '../orderCard/FoodPayment';
import { isPaymentPending } from '../orderPaymentStates';
import { ConfirmedPaymentRecords } from '../receipts/ConfirmedPaymentRecords';
import { PaidCard } from './PaidCard';
import { CheckNotice, PaymentCheck, PaymentProblems } from './PaymentCheck';
import { UnpaidCard } from './UnpaidCard';
import { useOrderPaymentPart } from './useOrderPaymentPart';

/** How far the payment of an order is, and what its payer can do about it. A lost connection takes none of it away. */
export function OrderPaymentPart({ orderId }: { orderId: string }) {
  const payment = useOrderPaymentPart(orderId);
  const { summary, assisted } = payment;
  const [isChanging, setChanging] = useState(false);
  const hasCard = summary && (summary.paid || summary.status !== 'NOT_STARTED' || summary.can_pay);
  if (!hasCard) {
    return (
      <>
        <PaymentCheck payment={payment} />
        <CheckNotice payment={payment} />
        <PaymentProblems payment={payment} />
      </>
    );
  }
  // Nothing here sets `isChanging` back, so a summary that says paid is what brings the card back
  // in place of the form.
  if (isChanging && !summary.paid) {
    return <FoodPayment orderId={orderId} foodOrder={false} isChanging />;
  }
  // A payment that waits is not enough: the server must also accept another one in its place.
  const mayChange = payment.waiting && isPaymentPending(summary) && summary.can_change_method;
  return (
    <>
      <IntoView {...payment.answerInView}>
        {summary.paid ? (
          <PaidCard payment={payment} summary={summary} />
        ) : (
          <UnpaidCard payment={payment} summary={summary} onChange={mayChange ? () => setChanging(true) : undefined} />
        )}
      </IntoView>
      {summary.paid && !assisted && <ConfirmedPaymentRecords key={orderId} orderId={orderId} />}
    </>
  );
}
