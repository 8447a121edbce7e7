import { formatUgx, Stack, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { getOrderCustoms, getOrderTax } from '../../api/calls/packages';
import type { OrderStructure } from '../../records/orders/orderStructure';
import { QuietPart } from '../../shared/QuietPart';
import { Muted } from '../Muted';
import { orderStructureQuery } from './orderStructureQuery';

/** How an order is made up, with its taxes and customs notes. */
export function OrderStructureCard({ orderId }: { orderId: string }) {
  const { data: structure } = useQuery(orderStructureQuery(orderId));
  const { data: tax } = useQuery({
    queryKey: ['order-tax', orderId],
    queryFn: () => getOrderTax(orderId),
    retry: false,
  });
  const { data: customs } = useQuery({
    queryKey: ['order-customs', orderId],
    queryFn: () => getOrderCustoms(orderId),
    retry: false,
  });
  if (!structure?.merchant_orders?.length) return null;
  const customsNotes = customs?.any_cross_border ? customs.parts.filter(({ applies }) => applies) : [];
  return (
    <QuietPart key={orderId} title={`Order ${structure.order_number}`} hasNews={customsNotes.length > 0}>
      {structure.merchant_count > 1 && <Muted text={structure.explanation} />}
      {structure.merchant_orders.map((order) => (
        <ShopOrder key={order.merchant_order_number ?? order.merchant} order={order} />
      ))}
      {tax && Number(tax.tax_total) > 0 && <Muted text={`Tax included: ${formatUgx(tax.tax_total)}. ${tax.note}`} />}
      {customsNotes.map(({ text }) => (
        <ThemedText key={text} variant="bodySmall">
          {text}
        </ThemedText>
      ))}
    </QuietPart>
  );
}

function ShopOrder({ order }: { order: OrderStructure['merchant_orders'][number] }) {
  const { merchant, merchant_order_number: number, status_text: status, packages } = order;
  return (
    <Stack gap={1}>
      <ThemedText>{`${merchant}${number ? ` · ${number}` : ''}${status ? ` — ${status}` : ''}`}</ThemedText>
      {packages?.map(({ tracking_number }) => (
        <ThemedText key={tracking_number} variant="bodySmall" tone="muted" selectable>
          {`Tracking ${tracking_number}`}
        </ThemedText>
      ))}
    </Stack>
  );
}
