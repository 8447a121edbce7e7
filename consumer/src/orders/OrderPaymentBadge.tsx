import { PaymentStatusBadge, paymentStatusKind } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { isAssistedCommerce } from '../api/clientSession';
import { orderPaymentQuery } from '../payments/orderPaymentQuery';
import type { OrderRecord } from '../records/orders/orderRecord';

/** How far the payment of an order is. The part of its page that takes the payment reads more of it. */
export function OrderPaymentBadge({ record: { order, payment } }: { record: OrderRecord }) {
  const { data: summary } = useQuery({ ...orderPaymentQuery(order.order_id), enabled: false });
  // The order itself still says that it waits for the customer, when only the provider's word is missing.
  const isUnclear = paymentStatusKind(payment?.state) === 'PENDING' && summary?.status === 'STILL_BEING_CONFIRMED';
  const payer = isAssistedCommerce() ? 'the payer' : undefined;
  return <PaymentStatusBadge state={isUnclear ? summary.status : payment?.state} payer={payer} />;
}
