/*
 * Draws the logo and, where a handler is given, the way to the cart. The count is shown in
 * brackets but spoken in words: 5 units give "Cart (5)" and "Cart, 5 items", while 0 gives a plain
 * "Cart" for both.
 */
import { countOf, HeaderAction, Logo, TOKENS, useTheme } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';

interface ShopHeaderProps {
  /**
   * Pieces rather than lines: two of one item and three of another make 5.
   */
  units: number;
  /** Without it there is no way to the cart. */
  onCart?: () => void;
}

export function ShopHeader({ units, onCart }: ShopHeaderProps) {
  const { chrome } = useTheme();
  return (
    <View style={[styles.header, { backgroundColor: chrome }]}>
      <View style={styles.logo}>
        <Logo size="sm" />
      </View>
      {onCart && (
        <HeaderAction
          icon="cart"
          label={units > 0 ? `Cart (${units})` : 'Cart'}
          accessibilityLabel={units > 0 ? `Cart, ${countOf(units, 'item')}` : 'Cart'}
          onPress={onCart}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: TOKENS.space[2],
    minHeight: 52,
    paddingVertical: TOKENS.space[1],
    paddingLeft: TOKENS.space[4],
    paddingRight: TOKENS.space[2],
  },
  // Large letters must not push the cart off a narrow phone.
  logo: { flexShrink: 1 },
});
