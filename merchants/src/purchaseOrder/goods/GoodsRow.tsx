import { ThemedText } from '@marevo/ui';
import { tradeUnitText } from '@marevo/ui/trade';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PurchaseOrderLine } from '../../records/PurchaseOrder';
import { GoodsPicture } from '../../shared/GoodsPicture';

interface GoodsRowProps {
  line: PurchaseOrderLine;
  /** The words after the number of pieces in one trade unit, such as "items each". */
  piecesText: string;
  pictureSize: number;
  /** The price of the whole line. */
  amount?: string;
  /** Below the words, such as a field for the quantity. */
  children?: ReactNode;
}

/** One product of an order: its picture, how much of it, and its price. */
export function GoodsRow({ line, piecesText, pictureSize, amount, children }: GoodsRowProps) {
  const { product_name, photo_url, quantity, trade_unit, units_per_trade_unit: pieces } = line;
  return (
    <View style={styles.row}>
      <GoodsPicture uri={photo_url} size={pictureSize} />
      <View style={styles.words}>
        <ThemedText variant="subheading">{product_name}</ThemedText>
        <View style={styles.amounts}>
          <ThemedText variant="heading" accessibilityRole="text">
            {`${quantity} ${tradeUnitText(trade_unit, 'units')}`}
          </ThemedText>
          {amount && (
            <ThemedText variant="numeric" style={styles.amount}>
              {amount}
            </ThemedText>
          )}
        </View>
        {pieces != null && pieces > 1 && (
          <ThemedText variant="bodySmall" tone="muted">{`${pieces} ${piecesText}`}</ThemedText>
        )}
        {children && <View style={styles.below}>{children}</View>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, gap: 2 },
  amounts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 12 },
  amount: { marginLeft: 'auto' },
  below: { marginTop: 8 },
});
