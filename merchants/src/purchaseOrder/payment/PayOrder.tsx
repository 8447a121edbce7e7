/*
 * Shows what an order costs and beneath it one of two bodies: FollowPayment while a payment is or
 * may be on its way, otherwise the means to begin one. In the second case, approval comes first:
 * ChoosePayment appears only if the user may pay and can_submit is true. A muted sentence explains
 * what is awaited in the other cases, and a failure to pay shows under either body.
 */
import { AnswerAlert, Card, InlineAlert, IntoView, Stack, ThemedText } from '@marevo/ui';
import { moneyText } from '../../records/moneyText';
import { PoApprovalCard } from '../approval/PoApprovalCard';
import { ChoosePayment } from './ChoosePayment';
import { FollowPayment } from './FollowPayment';
import { hasDeliveryChanged } from './orderPayment';
import type { BuyerPayment } from './useBuyerPayment';

interface PayOrderProps {
  /**
   * Made by the parent and passed down. A second useBuyerPayment here would hold its own method,
   * number and failures, apart from what CancelOrder and the children see.
   */
  payment: BuyerPayment;
  /** Reads the order again. */
  onRefresh: () => unknown;
}

/** What an accepted order costs, and its payment: to be made, or to be followed. */
export function PayOrder({ payment, onRefresh }: PayOrderProps) {
  // The body goes by isFollowed, which is also true while a payment or a check is running; the
  // heading goes by isWaiting alone. approval is undefined for an order without a payment_review,
  // and then neither the approval card nor the payment methods appear.
  const { order, isFollowed, isChecked, mayPay, approval, disabled, payFailure } = payment;
  // version and total go to the approval card as its quote, from the same order whose amounts are
  // shown here. For delivery, a quoted_fee of 5000 and a locked_fee of 7000 bring the warning;
  // equal or absent fees don't.
  const { version, total, delivery } = order;
  return (
    // After a check that found no payment, the ways to pay need more room than "Check payment", and come into view.
    <IntoView on={Number(isChecked && !isFollowed)}>
      <Card>
        <Stack gap={3}>
          <ThemedText variant="heading">{payment.isWaiting ? 'Check your payment' : 'Pay for your goods'}</ThemedText>
          <Stack gap={1}>
            <ThemedText>{`Goods: ${moneyText(order.goods_total)}`}</ThemedText>
            <ThemedText>
              {delivery.fee_payer === 'WHOLESALER'
                ? 'Shop pays delivery'
                : `Delivery: ${moneyText(delivery.locked_fee ?? 0)}`}
            </ThemedText>
            <ThemedText variant="title" accessibilityRole="text">
              {moneyText(total)}
            </ThemedText>
            {mayPay && !isFollowed && <ThemedText tone="muted">Pay the full amount shown for this order.</ThemedText>}
          </Stack>
          {hasDeliveryChanged(order) && (
            <InlineAlert tone="warning">
              {`Delivery changed from ${moneyText(delivery.quoted_fee)} to ${moneyText(delivery.locked_fee)}. Check the final amount above.`}
            </InlineAlert>
          )}
          {isFollowed ? (
            <FollowPayment payment={payment} />
          ) : (
            <>
              {order.order?.payment?.state === 'FAILED' && (
                <InlineAlert tone="warning">
                  The last payment failed. You can pay again. If you were charged, check with Marevo first.
                </InlineAlert>
              )}
              {approval && !approval.can_submit && (
                <PoApprovalCard
                  payment
                  order={order}
                  quote={{ version, total, approval }}
                  disabled={disabled}
                  onDone={onRefresh}
                />
              )}
              {!mayPay ? (
                <ThemedText tone="muted">Someone allowed to pay for your business must pay this order.</ThemedText>
              ) : approval?.can_submit ? (
                <ChoosePayment payment={payment} />
              ) : (
                <ThemedText tone="muted">
                  {approval ? 'Payment waits for business approval.' : 'Check the current order before paying.'}
                </ThemedText>
              )}
            </>
          )}
          {payFailure && <AnswerAlert tone="alert">{payFailure}</AnswerAlert>}
        </Stack>
      </Card>
    </IntoView>
  );
}
