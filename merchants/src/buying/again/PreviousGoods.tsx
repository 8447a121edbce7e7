/*
 * Filters the goods of earlier purchases by the search words and draws the matches as a long list.
 * Pressing a row opens the offer behind it. The filtered array, the key function and the open
 * callback keep their identity between renders, which the memoised rows rely on.
 */
import { ListRow, LongRows, ThemedText } from '@marevo/ui';
import { tradeUnitText } from '@marevo/ui/trade';
import { useNavigation } from '@react-navigation/native';
import { memo, useCallback, useMemo } from 'react';
import type { WholesaleNavigation } from '../../navigation/WholesaleScreen';
import type { RecentWholesaleProduct } from '../../records/BuyerOrders';
import { FramedPhoto } from '../../shared/FramedPhoto';

interface PreviousGoodsProps {
  products: readonly RecentWholesaleProduct[];
  /** Words of the goods or of the shop. */
  search: string;
}

/** Goods bought before, each leading to today's offer. */
export function PreviousGoods({ products, search }: PreviousGoodsProps) {
  const navigation = useNavigation<WholesaleNavigation>();
  const words = search.trim().toLowerCase();
  // The words must occur as one piece in the product name or in the shop name: "rice" finds "Brown
  // Rice", but "rice anna" does not find "Rice" sold by "Anna". Empty words are part of any text,
  // so a blank search keeps the whole list.
  const found = useMemo(
    () =>
      products.filter(({ product_name, supplier_name }) =>
        [product_name, supplier_name ?? ''].some((text) => text.toLowerCase().includes(words)),
      ),
    [products, words],
  );
  const open = useCallback((offerId: string) => navigation.navigate('WholesaleOfferDetail', { offerId }), [navigation]);
  if (found.length === 0) return null;
  return (
    <LongRows
      rows={found}
      keyOf={keyOf}
      rowHeight={96}
      renderRow={(product) => <PreviousProduct product={product} onOpen={open} />}
    />
  );
}

const keyOf = ({ offer_id }: RecentWholesaleProduct) => offer_id;

interface PreviousProductProps {
  product: RecentWholesaleProduct;
  onOpen: (offerId: string) => void;
}

/**
 * Memo helps as long as `onOpen` stays the same function, hence the useCallback above.
 */
const PreviousProduct = memo(({ product, onOpen }: PreviousProductProps) => (
  <ListRow
    title={product.product_name}
    subtitle={
      <ThemedText variant="bodySmall" tone="muted">
        {lastPurchaseText(product)}
      </ThemedText>
    }
    leading={
      <FramedPhoto
        uri={product.photo_url}
        name={product.product_name}
        size={72}
        fallback={
          <ThemedText variant="caption" tone="muted">
            No photo
          </ThemedText>
        }
      />
    }
    onPress={() => onOpen(product.offer_id)}
  />
));

function lastPurchaseText({ supplier_name, last_quantity, last_trade_unit }: RecentWholesaleProduct): string {
  // A missing or zero quantity drops this part, so goods without a shop name either read just "See
  // today’s price and stock".
  const last = last_quantity ? `Last time: ${last_quantity} ${tradeUnitText(last_trade_unit, 'units')}` : null;
  return [supplier_name, last, 'See today’s price and stock'].filter(Boolean).join(' · ');
}
