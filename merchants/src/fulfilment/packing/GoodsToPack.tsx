/*
 * Draws one packing row as a large checkbox with picture, name and amount. It keeps no tick of its
 * own: `isPacked` comes from the parent, and a press is only reported through `onPress`, so the
 * tick changes once the parent passes a new value.
 */
import { Icon, Pressable, ThemedText, TOKENS, useTheme } from '@marevo/ui';
import { tradeUnitText } from '@marevo/ui/trade';
import { useHighlight } from '@marevo/ui/useHighlight';
import { StyleSheet, View } from 'react-native';
import { GoodsPicture } from '../../shared/GoodsPicture';
import type { PackingRow } from './packingState';

interface GoodsToPackProps {
  row: PackingRow;
  isPacked: boolean;
  disabled: boolean;
  onPress: () => void;
}

/** One product of a packing list, large enough for hands that carry boxes. */
export function GoodsToPack({ row, isPacked, disabled, onPress }: GoodsToPackProps) {
  // `pieces` may be missing, and the line about items in each is left out then, as it is for 1,
  // where it would add nothing.
  const { product_name, photo_url, trade_unit, units_per_trade_unit: pieces, packQuantity } = row;
  const { text, textMuted, border } = useTheme();
  const { focusRing, handlers } = useHighlight();
  // Shared by the visible text and the spoken label, so both name the same amount.
  const amount = `${packQuantity} × ${tradeUnitText(trade_unit, 'item')}`;
  return (
    <Pressable
      accessibilityRole="checkbox"
      accessibilityLabel={`${product_name}, ${amount}`}
      aria-checked={isPacked}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      {...handlers}
      style={[styles.row, { borderColor: isPacked ? text : border }, disabled && styles.disabled, focusRing]}
    >
      <GoodsPicture uri={photo_url} size={72} />
      <View style={styles.words}>
        <ThemedText variant="subheading">{product_name}</ThemedText>
        <ThemedText variant="heading" accessibilityRole="text">
          {amount}
        </ThemedText>
        {!!pieces && pieces > 1 && (
          <ThemedText variant="bodySmall" tone="muted">{`${pieces} items in each`}</ThemedText>
        )}
      </View>
      <Icon name={isPacked ? 'check-circle' : 'square'} size={28} color={isPacked ? text : textMuted} />
    </Pressable>
  );
}

/**
 * `words` takes the width that the picture and the icon leave, which keeps the tick at the far
 * edge for short names and long ones.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 88,
    flexDirection: 'row',
    alignItems: 'center',
    gap: TOKENS.space[3],
    padding: 8,
    borderWidth: 1,
    borderRadius: TOKENS.radius.lg,
  },
  words: { flex: 1, gap: 2 },
  disabled: { opacity: 0.45 },
});
