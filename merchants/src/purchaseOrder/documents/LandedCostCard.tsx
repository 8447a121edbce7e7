/*
 * Lists the estimated cost per unit of the products in an order, with a field to try out a selling
 * price. landedCosts works out the costs from the order, and profitText turns a cost and a typed
 * price into the profit line.
 */
import { AmountInput, Card, formatUgx, Stack, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import type { WholesalePurchaseOrder } from '../../records/PurchaseOrder';
import { type LandedCost, landedCosts, profitText } from './landedCost';

export interface LandedCostCardProps {
  order: WholesalePurchaseOrder;
}

/** What one item costs the business with delivery, and what it earns. Nothing typed here is saved. */
export function LandedCostCard({ order }: LandedCostCardProps) {
  const costs = landedCosts(order);
  // Empty without usable invoice amounts or without a usable line, and then the card is left out
  // rather than shown bare.
  if (costs.length === 0) return null;
  return (
    <Card>
      <Stack>
        <ThemedText variant="heading">Estimated cost for your shop</ThemedText>
        <ThemedText variant="bodySmall" tone="muted">
          Includes the invoiced delivery charge allocated by goods value. Before adjustments for shortages, refunds or
          other costs; not an accounting entry.
        </ThemedText>
        {costs.map((one) => (
          <ProductCost key={one.productId} landed={one} />
        ))}
      </Stack>
    </Card>
  );
}

function ProductCost({ landed }: { landed: LandedCost }) {
  // Held per product, so a price typed for one leaves the others alone. It is lost when the card
  // goes away.
  const [price, setPrice] = useState('');
  // Null for an empty, zero or unreadable price, which hides the line.
  const profit = profitText(landed, price);
  return (
    <Stack gap={2}>
      <ThemedText variant="subheading">{landed.name}</ThemedText>
      <ThemedText>{`About ${formatUgx(landed.cost)} per ${landed.unit}, including allocated delivery`}</ThemedText>
      <AmountInput cents label={`Your selling price per ${landed.unit} (UGX)`} value={price} onChange={setPrice} />
      {profit && (
        <ThemedText variant="bodySmall" tone="muted">
          {profit}
        </ThemedText>
      )}
    </Stack>
  );
}
