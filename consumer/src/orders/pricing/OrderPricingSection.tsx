import { Card, Divider, formatUgx, Stack, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import type { OrderPricingLine } from '../../records/orders/orderPricing';
import { AmountRow } from '../../shared/AmountRow';
import { TaxRows } from '../../shared/TaxRows';
import { withVariant } from '../../texts/withVariant';
import { CounterfeitReport } from './CounterfeitReport';
import { orderPricingQuery, wholePricing } from './orderPricingQuery';
import { useCounterfeitReport } from './useCounterfeitReport';

/** What was bought and for how much, and a way to report an item that is not genuine. */
export const OrderPricingSection = ({ orderId }: { orderId: string }) => <Pricing key={orderId} orderId={orderId} />;

function Pricing({ orderId }: { orderId: string }) {
  const query = useQuery(orderPricingQuery(orderId));
  const report = useCounterfeitReport(orderId, query);
  const pricing = wholePricing(query.data);
  if (!pricing) return null;
  const { items, promotions, taxes, note } = pricing;
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="subheading" accessibilityRole="header">
          What you bought
        </ThemedText>
        {items.map((line) => (
          <Stack key={line.order_line_id} gap={2}>
            <BoughtLine line={line} />
            <CounterfeitReport line={line} report={report} />
            <Divider />
          </Stack>
        ))}
        {promotions.map(({ code, discount_amount, released }) => (
          <AmountRow
            key={code}
            label={`Promo code ${code}${released ? ' (order cancelled)' : ''}`}
            amount={`−${formatUgx(discount_amount)}`}
          />
        ))}
        <TaxRows taxes={taxes} note={note} />
      </Stack>
    </Card>
  );
}

const BoughtLine = ({ line: { quantity, name, variant, unit_price, promo_discount } }: { line: OrderPricingLine }) => (
  <Stack gap={0}>
    <ThemedText>{`${quantity} × ${withVariant(name, variant)} · ${formatUgx(unit_price)} each`}</ThemedText>
    {Number(promo_discount) > 0 && (
      <ThemedText variant="caption" tone="muted">
        {`Promo discount on this item: −${formatUgx(promo_discount)}`}
      </ThemedText>
    )}
  </Stack>
);
