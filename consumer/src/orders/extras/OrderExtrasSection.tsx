import { Card, Stack, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { getGift, getOrderRewards } from '../../api/calls/orderExtras';
import { Muted } from '../Muted';
import { BuyAgain } from './BuyAgain';
import { GiftCard } from './GiftCard';
import { OrderPointsCard } from './OrderPointsCard';

interface OrderExtrasSectionProps {
  orderId: string;
  /** Without it, the server's answers name it. */
  orderNumber?: string;
  onOpenCart: () => void;
}

/** An order's number, its gift, its points, and a way to buy the same again. */
export const OrderExtrasSection = (props: OrderExtrasSectionProps) => (
  <OrderExtrasContent key={props.orderId} {...props} />
);

function OrderExtrasContent({ orderId, orderNumber, onOpenCart }: OrderExtrasSectionProps) {
  const { data: given } = useQuery({
    queryKey: ['order-gift', orderId],
    queryFn: () => getGift(orderId),
    retry: false,
  });
  const { data: rewards } = useQuery({
    queryKey: ['order-rewards', orderId],
    queryFn: () => getOrderRewards(orderId),
    retry: false,
  });
  const number = orderNumber || given?.order_number || rewards?.order_number;
  return (
    <Stack gap={5}>
      {number && (
        <Card>
          <Stack gap={2}>
            <ThemedText variant="heading">Order number</ThemedText>
            <ThemedText variant="subheading" selectable>
              {number}
            </ThemedText>
            <Muted text="Use this number when you contact Marevo Support about this order." />
          </Stack>
        </Card>
      )}
      {given?.gift && <GiftCard gift={given.gift} />}
      {rewards && <OrderPointsCard rewards={rewards} />}
      <BuyAgain orderId={orderId} onOpenCart={onOpenCart} />
    </Stack>
  );
}
