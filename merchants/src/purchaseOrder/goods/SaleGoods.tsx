/*
 * Lists an order for the shop that sells it: one line of text per product, the sum of the goods,
 * and how they are delivered. Below that, the shop reads that it bears the delivery fee, but only
 * once the order is paid, goes by Marevo Delivery and names the wholesaler as payer.
 */
import { Card, countOf, Stack, ThemedText } from '@marevo/ui';
import { tradeUnitText } from '@marevo/ui/trade';
import { moneyText } from '../../records/moneyText';
import type { PurchaseOrderDelivery, PurchaseOrderLine, WholesalePurchaseOrder } from '../../records/PurchaseOrder';

/** What a shop sells with an order, and who brings it where. */
export const SaleGoods = ({ order: { lines, goods_total, delivery, order } }: { order: WholesalePurchaseOrder }) => (
  <Card>
    <Stack gap={2}>
      {lines.map((line) => (
        <ThemedText key={line.line_id ?? line.merchant_product_id}>{lineText(line)}</ThemedText>
      ))}
      <ThemedText variant="subheading">{`Goods ${moneyText(goods_total)}`}</ThemedText>
      <ThemedText variant="bodySmall" tone="muted">
        {deliveryText(delivery)}
      </ThemedText>
      {order?.paid && delivery.mode === 'MAREVO_DELIVERY' && delivery.fee_payer === 'WHOLESALER' && (
        <ThemedText variant="bodySmall" tone="muted">
          You pay for this delivery: it is taken from what you receive.
        </ThemedText>
      )}
    </Stack>
  </Card>
);

/**
 * With 3 trade units of 12 pieces, the brackets count 36 items; without a number of pieces, or
 * with 0, they are left out.
 */
function lineText({ product_name, quantity, trade_unit, units_per_trade_unit, ...price }: PurchaseOrderLine): string {
  const pieces = units_per_trade_unit ? ` (${countOf(quantity * units_per_trade_unit, 'item')})` : '';
  const amount = `${quantity} ${tradeUnitText(trade_unit, 'unit(s)')}${pieces}`;
  return `${product_name}: ${amount} x ${moneyText(price.unit_price)} = ${moneyText(price.line_total)}`;
}

/**
 * A label that equals the address is written once, and without a destination the text ends after
 * the carrier.
 */
function deliveryText({ mode, locked_fee, quoted_fee, destination }: PurchaseOrderDelivery): string {
  // The locked fee goes before the quoted one, which counts only while none is locked.
  const carriers = {
    WHOLESALER_FREE_DELIVERY: 'free delivery by the wholesaler',
    MAREVO_DELIVERY: `Marevo Delivery Partner (${moneyText(locked_fee ?? quoted_fee)})`,
  };
  // The name may be the buyer's own, such as "My business": the shop needs the address.
  const place = destination && [...new Set([destination.label, destination.address])].filter(Boolean).join(', ');
  return `Delivery: ${mode ? carriers[mode] : 'not chosen yet'}${place ? ` to ${place}` : ''}`;
}
