import { share } from '@marevo/device';
import { Button, Card, formatUgx, Row, SectionBoundary, Stack, ThemedText } from '@marevo/ui';
import { OrderReviews } from '../../product/reviews/OrderReviews';
import { OrderHelp0157 } from '../help/OrderHelp0157';
import type { OrderRecipient, OrderRecord } from '../orderRecord';
import { OrderPricingSection } from '../pricing/OrderPricingSection';
import { OrderPrivacy0155 } from '../privacy/OrderPrivacy0155';

/** What was ordered and paid, and what is seldom needed. */
export function FoodDetails({ record }: { record: OrderRecord }) {
  const orderId = record.order.order_id;
  return (
    <>
      <OrderedFood record={record} />
      <SectionBoundary>
        <OrderPricingSection orderId={orderId} />
      </SectionBoundary>
      <SectionBoundary>
        <OrderPrivacy0155 orderId={orderId} />
      </SectionBoundary>
      <SectionBoundary>
        <OrderHelp0157 orderId={orderId} foodOrder deliveries={deliveriesOf(record)} />
      </SectionBoundary>
      <OrderReviews orderId={orderId} />
    </>
  );
}

const deliveriesOf = ({ lines, food_restaurants }: OrderRecord) =>
  lines.flatMap(({ fulfillment_group_id: id, fulfillmentGroup, merchant_id }) =>
    id && fulfillmentGroup?.type === 'DELIVERY'
      ? [{ id, label: food_restaurants?.find((one) => one.id === merchant_id)?.name ?? 'Delivery' }]
      : [],
  );

function OrderedFood({ record: { purchased_items: items = [], payment, recipient } }: { record: OrderRecord }) {
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="heading">Your food</ThemedText>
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
        {payment?.state === 'PAID' && payment.amount && <ThemedText>{`Paid: ${formatUgx(payment.amount)}`}</ThemedText>}
        {recipient && <Recipient recipient={recipient} />}
      </Stack>
    </Card>
  );
}

function Recipient({ recipient: { name, confirmed, notice_status, link } }: { recipient: OrderRecipient }) {
  // Closing the share sheet, or a phone without one, changes nothing: the button stays.
  const send = () =>
    void share.text({ message: `Please confirm you will receive my Marevo order: ${link}` }).catch(() => undefined);
  return (
    <>
      <ThemedText>{`Receiving: ${name || 'Your recipient'}`}</ThemedText>
      {!confirmed && notice_status !== 'EMAILED' && link && (
        <Row>
          <Button variant="secondary" size="sm" onPress={send}>
            Send recipient link
          </Button>
        </Row>
      )}
    </>
  );
}
