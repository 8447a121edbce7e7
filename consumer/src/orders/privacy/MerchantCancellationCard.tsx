import { Badge, Button, Card, codeText, formatDateTime, formatUgx, Row, Stack, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import type { MerchantCancellation } from '../../records/orders/orderPrivacy';
import type { PurchasedItem } from '../../records/orders/orderRecord';
import { Muted } from '../Muted';

interface MerchantCancellationCardProps {
  cancellation: MerchantCancellation;
  /** Nothing of the order comes. */
  isAll: boolean;
  /** What was cancelled, if that is known. */
  goods: readonly PurchasedItem[];
  note?: string | null;
}

export function MerchantCancellationCard({ cancellation, isAll, goods, note }: MerchantCancellationCardProps) {
  const { reason, effective_at, refunds, refund_note } = cancellation;
  const alternatives = cancellation.alternatives ?? [];
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="subheading" accessibilityRole="header">
          {isAll ? 'The merchant cancelled this order' : 'The merchant cancelled part of this order'}
        </ThemedText>
        <Stack gap={1}>
          <ThemedText>{`Reason: ${reason}`}</ThemedText>
          <Muted text={formatDateTime(effective_at)} />
        </Stack>
        {refunds?.map(({ amount, status }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: refunds have no id and keep their order
          <Row key={index} gap={2} wrap>
            <ThemedText>{`Refund ${formatUgx(amount)}:`}</ThemedText>
            <Badge>{codeText(status)}</Badge>
          </Row>
        ))}
        <Muted text={refund_note} />
        {alternatives.length > 0 && (
          <Stack gap={1}>
            <ThemedText variant="label">Other stores selling it</ThemedText>
            {alternatives.map(({ merchant_name, price }) => (
              <Muted key={`${merchant_name} ${price}`} text={`${merchant_name} · ${formatUgx(price)}`} />
            ))}
            <Muted text={note} />
          </Stack>
        )}
        {alternatives.length > 0 && goods.map((item) => <SeeProduct key={item.order_line_item_id} item={item} />)}
      </Stack>
    </Card>
  );
}

/** Leads to the product, where another store can be chosen. */
function SeeProduct({ item }: { item: PurchasedItem }) {
  const navigation = useNavigation<ConsumerNavigation>();
  const { product_id: productId, product_name, merchant_product_id, health_purchase } = item;
  if (!productId || !product_name) return null;
  const see = () =>
    navigation.push('ProductDetail', {
      productId,
      cancelledId: merchant_product_id ?? undefined,
      ...(health_purchase && { presentation: 'HEALTH' }),
    });
  return (
    <Button variant="secondary" size="sm" onPress={see}>
      {`See ${product_name}`}
    </Button>
  );
}
