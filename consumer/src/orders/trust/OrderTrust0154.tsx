import { InlineAlert, Stack } from '@marevo/ui';
import { DisputesCard } from './DisputesCard';
import { RatingsCard } from './RatingsCard';
import { RefundDecisionsCard } from './RefundDecisionsCard';
import { type TrustLine, useOrderTrust } from './useOrderTrust';
import { WarrantyCard } from './WarrantyCard';

interface OrderTrust0154Props {
  orderId: string;
  lines: readonly TrustLine[];
}

/** Refund decisions, warranty, disputes and ratings of an order. */
export const OrderTrust0154 = (props: OrderTrust0154Props) => <OrderTrust key={props.orderId} {...props} />;

function OrderTrust({ orderId, lines }: OrderTrust0154Props) {
  const { notices, refunds, warranty } = useOrderTrust(orderId);
  return (
    <Stack gap={3}>
      {notices.map(({ order_line_id, text }) => (
        <InlineAlert key={order_line_id + text}>{text}</InlineAlert>
      ))}
      <RefundDecisionsCard refunds={refunds} lines={lines} />
      {warranty && <WarrantyCard warranty={warranty} />}
      <DisputesCard orderId={orderId} lines={lines} />
      <RatingsCard orderId={orderId} />
    </Stack>
  );
}
