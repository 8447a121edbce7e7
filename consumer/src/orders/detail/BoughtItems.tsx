import { Button, Card, Section, Stack, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { purchasePartLines } from '../../cart/line/purchasePartRows';
import { OrderOpsChat } from '../../chats/ops/OrderOpsChat';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import type { PurchasedItem } from '../../records/orders/orderRecord';
import { joined } from '../../texts/joined';
import { boughtItemText } from '../boughtItem';
import { farmGoodsPackText } from '../farmGoods';
import { OrderLineCards } from '../lines/OrderLineCard';
import type { OrderActions } from '../lines/useOrderActions';
import { shopsByDelivery } from '../shopsByDelivery';
import type { OrderView } from './orderView';

/** What was bought, and what each shop sends of it. */
export function BoughtItems({ view, actions }: { view: OrderView; actions: OrderActions }) {
  return (
    <Section title="Items">
      {view.items.length > 0 && (
        <Card>
          <Stack gap={2}>
            <ThemedText variant="subheading" accessibilityRole="header">
              What you bought
            </ThemedText>
            {view.items.map((item) => (
              <BoughtItem key={item.order_line_item_id} item={item} />
            ))}
            <ThemedText variant="caption" tone="muted">
              As listed when you bought it.
            </ThemedText>
          </Stack>
        </Card>
      )}
      <OrderOpsChat deliveries={shopsByDelivery(view.record.lines)} />
      <OrderLineCards view={view} actions={actions} />
    </Section>
  );
}

function BoughtItem({ item }: { item: PurchasedItem }) {
  const navigation = useNavigation<ConsumerNavigation>();
  const { product_id: productId, merchant_product_id, health_purchase } = item;
  const buyAgain = () =>
    productId &&
    navigation.push('ProductDetail', {
      productId,
      merchantProductId: merchant_product_id ?? undefined,
      presentation: 'HEALTH',
    });
  return (
    <Stack gap={1}>
      <ThemedText>{boughtItemText(item)}</ThemedText>
      {itemFacts(item).map((fact) => (
        <ThemedText key={fact} variant="caption" tone="muted">
          {fact}
        </ThemedText>
      ))}
      {health_purchase && productId ? (
        <Button variant="secondary" size="sm" onPress={buyAgain}>
          Buy again — review item
        </Button>
      ) : null}
    </Stack>
  );
}

function itemFacts(item: PurchasedItem): string[] {
  const { condition_label, sku, manufacturing_country_name, warranty, refurbished } = item;
  const listed = joined(
    [
      condition_label && `Condition: ${condition_label}`,
      sku && `SKU ${sku}`,
      manufacturing_country_name && `Made in ${manufacturing_country_name}`,
      warranty?.summary,
    ],
    ' · ',
  );
  return [
    farmGoodsPackText(item.farm_goods_purchase),
    ...(item.health_purchase?.facts ?? []).map(({ label, value }) => `${label}: ${value}`),
    ...purchasePartLines(item.motors_purchase),
    !item.prepared_food && !item.health_purchase && listed,
    refurbished &&
      `Refurbished: ${refurbished.details} · works: ${refurbished.functional_condition} · looks: ${refurbished.cosmetic_condition}`,
  ].filter((fact): fact is string => Boolean(fact));
}
