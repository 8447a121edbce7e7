/*
 * Gathers all that can be done about the payment of an order: paying, continuing with a card,
 * checking the status, and the warning after a lost answer. The order says which of these are
 * possible, and open runs the chosen step and remembers its outcome. The outcome and the payment
 * records remain when no step is left to take.
 */
import { Button, Card, InlineAlert, Stack } from '@marevo/ui';
import type { BusinessOrder } from '../../../records/business/orders';
import { StepOutcome } from '../../page/StepOutcome';
import { type OrderPartProps, takesActions } from '../useBusinessOrder';
import { PaymentRecords } from './PaymentRecords';
import { PayOrder } from './PayOrder';

/**
 * The keys are the names of the steps whose outcome belongs here. card has no text, as there is
 * nothing to say when it succeeds.
 */
const DONE = {
  pay: 'Payment attempt recorded. Check the payment status.',
  'check-payment': 'Payment status checked.',
  card: undefined,
};
/** Says nothing: the order itself tells that its payment is confirmed. */
const DONE_AND_PAID = { ...DONE, pay: undefined, 'check-payment': undefined };
/** A card payment begins before the user has entered a card: nothing is paid yet. */
const BEGUN_BY_CARD = { ...DONE, pay: 'Not paid yet. Continue the card payment.' };

/**
 * The cases go from the surest to the least sure: a paid order needs no words, and a card that can
 * be continued comes before any talk of failure.
 */
function doneTexts({ paid, payment }: BusinessOrder, isOver: boolean) {
  if (paid) return DONE_AND_PAID;
  if (payment?.canResumeCard) return BEGUN_BY_CARD;
  // A payment that failed at once leaves nothing to check, and the order says why it failed.
  const hasFailed = isOver && payment?.canPay && !payment.canCheck;
  // With canPay true, canCheck false and the message "The last payment failed.", that message
  // becomes the outcome of pay. With an empty message the general text stays.
  return hasFailed && payment.message ? { ...DONE, pay: payment.message } : DONE;
}

/** Pays an order, follows the payment, and shows its records. */
export function OrderPayment({ order, open }: OrderPartProps) {
  const { payment, total } = order;
  // Without payment details even the outcome and the records are left out. A paid order may come
  // like this, and then the badge in the summary tells of it.
  if (!payment) return null;
  const { busy, running } = open;
  const canPay = takesActions(order) && payment.canPay;
  // Paying needs a total as well, since the user must be shown the amount. The value may be a
  // string and is used only as a condition.
  const isShown = (canPay && total) || payment.canResumeCard || payment.canCheck;
  // Made once and placed either in the card or on its own. A failure is believed only when no step
  // is running and the payment is not in doubt, because until then the order may be out of date.
  const outcome = <StepOutcome work={open} done={doneTexts(order, !busy && !open.isPaymentUnclear)} tone="warning" />;
  return (
    <>
      {isShown ? (
        <Card>
          <Stack gap={3}>
            {canPay && total && <PayOrder order={order} open={open} payment={payment} total={total} />}
            {open.isPaymentUnclear && (
              <InlineAlert
                tone="warning"
                action={{
                  label: 'Check the order',
                  loading: open.query.isFetching,
                  // Only reads the order and sends no payment. If the order is still unpaid, the
                  // user can review a payment again.
                  onPress: () => void open.query.refetch(),
                }}
              >
                Your payment may have gone through. Check the order before you pay again.
              </InlineAlert>
            )}
            {payment.canResumeCard && (
              <Button
                block
                size="lg"
                variant="secondary"
                disabled={busy}
                loading={running === 'card'}
                onPress={() => void open.continueCard()}
              >
                Continue card payment
              </Button>
            )}
            {payment.canCheck && (
              <Button
                block
                variant="secondary"
                disabled={busy}
                loading={running === 'check-payment'}
                onPress={() => void open.step({ action: 'check-payment' })}
              >
                Check payment
              </Button>
            )}
            {outcome}
          </Stack>
        </Card>
      ) : (
        outcome
      )}
      <PaymentRecords orderId={order.id} records={payment.records} />
    </>
  );
}
