import { Card, formatUgx, SectionBoundary, Stack, ThemedText } from '@marevo/ui';
import { hundredths } from '@marevo/ui/hundredths';
import { useQuery } from '@tanstack/react-query';
import { OrderReviews } from '../../product/reviews/OrderReviews';
import type { OrderRecord } from '../../records/orders/orderRecord';
import { DeliveryPrice } from '../DeliveryPrice';
import { orderRewardsQuery } from '../extras/orderRewardsQuery';
import { OrderHelp0157 } from '../help/OrderHelp0157';
import { Muted } from '../Muted';
import { OrderPricingSection } from '../pricing/OrderPricingSection';
import { orderPrices } from '../pricing/orderPrices';
import { orderPricingQuery } from '../pricing/orderPricingQuery';
import { otherDiscounts } from '../pricing/rowsToTotal';
import { OrderPrivacy0155 } from '../privacy/OrderPrivacy0155';
import { RecipientLink } from '../RecipientLink';
import { WhereTo } from '../WhereTo';
import { isFoodSettled } from './foodOrderView';

/** What was ordered and paid, and what is seldom needed. */
export function FoodDetails({ record }: { record: OrderRecord }) {
  const orderId = record.order.order_id;
  return (
    <Stack gap={3}>
      <OrderedFood record={record} />
      <SectionBoundary>
        <OrderPricingSection orderId={orderId} />
      </SectionBoundary>
      <SectionBoundary>
        <OrderPrivacy0155 orderId={orderId} withoutCancellations />
      </SectionBoundary>
      <SectionBoundary>
        <OrderHelp0157 orderId={orderId} foodOrder deliveries={deliveriesOf(record)} />
      </SectionBoundary>
      <OrderReviews orderId={orderId} />
    </Stack>
  );
}

const deliveriesOf = ({ lines, food_restaurants }: OrderRecord) =>
  lines.flatMap(({ fulfillment_group_id: id, fulfillmentGroup, merchant_id }) =>
    id && fulfillmentGroup?.type === 'DELIVERY'
      ? [{ id, label: food_restaurants?.find((one) => one.id === merchant_id)?.name ?? 'Delivery' }]
      : [],
  );

function OrderedFood({ record }: { record: OrderRecord }) {
  const { purchased_items, payment, recipient } = record;
  const items = purchased_items ?? [];
  // Not read here: the prices below read it.
  const { data: pricing } = useQuery({ ...orderPricingQuery(record.order.order_id), enabled: false });
  const paid = payment?.state === 'PAID' ? payment.amount : undefined;
  const prices = orderPrices(record);
  const isOtherSum = paid ? prices !== hundredths(paid) : false;
  const { data: rewards } = useQuery({ ...orderRewardsQuery(record.order.order_id), enabled: isOtherSum });
  const discounts = paid ? otherDiscounts({ prices, total: paid, pricing, rewards }) : undefined;
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="subheading" accessibilityRole="header">
          Your food
        </ThemedText>
        {items.map(({ order_line_item_id, quantity, product_name, food_choices }) => (
          <Stack key={order_line_item_id} gap={1}>
            <ThemedText>{`${quantity} × ${product_name || 'Food item'}`}</ThemedText>
            {food_choices?.map((choice) => (
              <ThemedText key={choice} variant="caption" tone="muted">
                {choice}
              </ThemedText>
            ))}
          </Stack>
        ))}
        {items.length === 0 && <ThemedText>Item details are not available.</ThemedText>}
        <DeliveryPrice record={record} />
        <Muted text={discounts && `${discounts.label}: ${discounts.value}`} />
        {paid && <ThemedText>{`Paid: ${formatUgx(paid)}`}</ThemedText>}
        <WhereTo record={record} />
        {recipient && (
          <>
            <ThemedText>{`Receiving: ${recipient.name || 'Your recipient'}`}</ThemedText>
            {!isFoodSettled(record) && <RecipientLink recipient={recipient} label="Send recipient link" />}
          </>
        )}
      </Stack>
    </Card>
  );
}
