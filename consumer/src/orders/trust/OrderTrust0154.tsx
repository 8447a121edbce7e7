import { Stack } from '@marevo/ui';
import { DisputesCard } from './DisputesCard';
import { MerchantNotices } from './MerchantNotices';
import { RatingsCard } from './RatingsCard';
import { RefundDecisionsCard } from './RefundDecisionsCard';
import { type TrustLine, useOrderTrust } from './useOrderTrust';
import { WarrantyCard } from './WarrantyCard';

interface OrderTrust0154Props {
  orderId: string;
  lines: readonly TrustLine[];
  /** Leaves out what the shops say, which stands elsewhere on the page. */
  withoutNotices?: boolean;
}

/** Refund decisions, warranty, disputes and ratings of an order. */
export const OrderTrust0154 = (props: OrderTrust0154Props) => <OrderTrust key={props.orderId} {...props} />;

function OrderTrust({ orderId, lines, withoutNotices = false }: OrderTrust0154Props) {
  const { refunds, warranty } = useOrderTrust(orderId);
  return (
    <Stack gap={3}>
      {!withoutNotices && <MerchantNotices orderId={orderId} />}
      <RefundDecisionsCard refunds={refunds} lines={lines} />
      {warranty && <WarrantyCard warranty={warranty} />}
      <DisputesCard orderId={orderId} lines={lines} />
      <RatingsCard orderId={orderId} />
    </Stack>
  );
}
