/*
 * Lists purchase orders as rows with a picture, the state of the order, its goods and its price,
 * and opens the order on a press. PoList reads the navigation and the payment permission once and
 * hands them to each row, while a row works out its own tracking title.
 */
import { countOf, Icon, ListRow, LongRows, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { memo, useCallback } from 'react';
import { View } from 'react-native';
import type { WholesaleNavigation } from '../../navigation/WholesaleScreen';
import { useMayBePaying } from '../../purchaseOrder/payment/useMayBePaying';
import { buyerTracking } from '../../purchaseOrder/tracking/buyerTracking';
import type { BuyerPurchaseOrderRow } from '../../records/BuyerOrders';
import { moneyText } from '../../records/moneyText';
import { useMyPermissions } from '../../session/capabilities';
import { FramedPhoto } from '../../shared/FramedPhoto';

/** Purchase orders, each leading to its own screen. */
export function PoList({ rows }: { rows: readonly BuyerPurchaseOrderRow[] }) {
  const navigation = useNavigation<WholesaleNavigation>();
  // The side is fixed to BUYER, so the order opens from the buyer's point of view.
  const open = useCallback((id: string) => navigation.navigate('PurchaseOrder', { id, side: 'BUYER' }), [navigation]);
  const mayPay = useMyPermissions()?.includes('purchasing.pay');
  return (
    <LongRows
      rows={rows}
      keyOf={keyOf}
      rowHeight={112}
      renderRow={(order) => <PoRow order={order} mayPay={mayPay} onOpen={open} />}
    />
  );
}

const keyOf = ({ purchase_order_id }: BuyerPurchaseOrderRow) => purchase_order_id;

interface PoRowProps {
  order: BuyerPurchaseOrderRow;
  mayPay?: boolean;
  onOpen: (id: string) => void;
}

/**
 * With memo, a row renders again for new props only if order, mayPay or onOpen has changed; open
 * above is memoized to keep onOpen the same.
 */
const PoRow = memo(({ order, mayPay, onOpen }: PoRowProps) => {
  const { purchase_order_id: id, lifecycle, paid, tracking_attention, total, goods_total } = order;
  // useMayBePaying is a hook for a single order, so it is called in the row and not in the list.
  const { title } = buyerTracking({
    lifecycle,
    paid,
    paymentPending: useMayBePaying(order),
    needsAttention: tracking_attention,
    mayPay,
  });
  return (
    <ListRow
      testID={`po-${id}`}
      title={order.wholesaler}
      leading={<OrderPicture item={order.display_items?.[0]} />}
      subtitle={
        <View>
          <ThemedText variant="label">{title}</ThemedText>
          <ThemedText variant="bodySmall">{goodsText(order)}</ThemedText>
          <ThemedText variant="bodySmall" tone="muted">
            {[order.po_number, moneyText(total ?? goods_total)].filter(Boolean).join(' · ')}
          </ThemedText>
        </View>
      }
      onPress={() => onOpen(id)}
    />
  );
});

/**
 * Names the first item and counts the rest: 3 lines starting with 2 of "Sugar 1 kg" give "2 ×
 * Sugar 1 kg + 2 more".
 */
function goodsText({ display_items, lines }: BuyerPurchaseOrderRow): string {
  const [first] = display_items ?? [];
  // Without item details, only the number of lines can be told.
  if (!first) return countOf(lines, 'product');
  const more = lines > 1 ? ` + ${lines - 1} more` : '';
  return `${first.quantity} × ${first.name}${more}`;
}

type DisplayItem = NonNullable<BuyerPurchaseOrderRow['display_items']>[number];

/** The first goods of an order. */
const OrderPicture = ({ item }: { item?: DisplayItem }) => (
  <FramedPhoto
    uri={item?.thumbnailUrl}
    name={item?.name ?? ''}
    size={64}
    fallback={item?.thumbnailUrl ? undefined : <Icon name="package" size={32} />}
  />
);
