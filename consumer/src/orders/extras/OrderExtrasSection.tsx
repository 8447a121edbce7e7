import { Card, Stack, ThemedText, withNumber } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { getGift } from '../../api/calls/orderExtras';
import { signedPoints } from '../../payments/rewards/signedPoints';
import type { OrderGift, OrderRewards } from '../../records/orders/orderExtras';
import { giftText } from '../../shared/giftText';
import { QuietPart } from '../../shared/QuietPart';
import { Muted } from '../Muted';
import { BuyAgain } from './BuyAgain';
import { orderRewardsQuery } from './orderRewardsQuery';

interface OrderExtrasSectionProps {
  orderId: string;
  /** If the number is left out, the server's answers name it. */
  orderNumber?: string;
  /** Leaves "Buy again" out, because the page offers it elsewhere. */
  withoutBuyAgain?: boolean;
  onOpenCart: () => void;
}

/** An order's number, its gift, its points, and a way to buy the same again. */
export const OrderExtrasSection = (props: OrderExtrasSectionProps) => (
  <OrderExtrasContent key={props.orderId} {...props} />
);

function OrderExtrasContent({ orderId, orderNumber, withoutBuyAgain, onOpenCart }: OrderExtrasSectionProps) {
  const { data: given } = useQuery({
    queryKey: ['order-gift', orderId],
    queryFn: () => getGift(orderId),
    retry: false,
  });
  const { data: rewards } = useQuery(orderRewardsQuery(orderId));
  const number = orderNumber || given?.order_number || rewards?.order_number;
  return (
    <Stack gap={3}>
      {number && (
        <QuietPart title="Order number">
          <ThemedText variant="subheading" selectable>
            {number}
          </ThemedText>
          <Muted text="Use this number when you contact Marevo Support about this order." />
        </QuietPart>
      )}
      {given?.gift && <GiftCard gift={given.gift} />}
      {rewards && <OrderPointsCard rewards={rewards} />}
      {!withoutBuyAgain && <BuyAgain orderId={orderId} onOpenCart={onOpenCart} />}
    </Stack>
  );
}

/** Who gets an order that is a gift, and what was written to them. */
function GiftCard({ gift }: { gift: NonNullable<OrderGift['gift']> }) {
  const recipient = withNumber(gift.recipient_name || 'Gift recipient', gift.recipient_phone);
  return (
    <Card>
      <Stack gap={2}>
        <ThemedText variant="heading">Gift order</ThemedText>
        <ThemedText>{giftText(recipient)}</ThemedText>
        {gift.message && <ThemedText>{`Message: ${gift.message}`}</ThemedText>}
        {gift.sender_name && <ThemedText>{`From: ${gift.sender_name}`}</ThemedText>}
        {gift.delivery_instructions && <ThemedText>{`Instructions: ${gift.delivery_instructions}`}</ThemedText>}
      </Stack>
    </Card>
  );
}

/** The points that an order earned or used. Draws nothing if there is no programme. */
function OrderPointsCard({ rewards: { status, message, entries } }: { rewards: OrderRewards }) {
  if (status === 'NO_PROGRAMME' || typeof message !== 'string') return null;
  return (
    <QuietPart title="Points">
      <ThemedText>{message}</ThemedText>
      {entries?.map(({ points, description, type }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the entries have no id and keep their order
        <ThemedText key={index} variant="bodySmall">
          {`${signedPoints(points)} ${description || type}`}
        </ThemedText>
      ))}
    </QuietPart>
  );
}
