import { countOf, Icon, Pressable, Text, TOKENS, TYPE, useTheme } from '@marevo/ui';
import { useHighlight } from '@marevo/ui/useHighlight';
import { StyleSheet, View } from 'react-native';
import type { BrowseCartKind } from './browseCart';

interface BrowseFloatingCartProps {
  kind: BrowseCartKind;
  count: number;
  onCheckout: () => void;
  onDismiss: () => void;
}

/** Stands above the browse screens after something was added there. */
export function BrowseFloatingCart({ kind, count, onCheckout, onDismiss }: BrowseFloatingCartProps) {
  const theme = useTheme();
  const ring = { offset: -4, color: theme.chromeText };
  const checkout = useHighlight(ring);
  const dismiss = useHighlight(ring);
  if (count <= 0) return null;

  const items = countOf(count, 'item');
  const ink = { color: theme.chromeText };
  return (
    <View style={styles.place}>
      <View style={[styles.pill, { backgroundColor: theme.chrome }]}>
        <Pressable
          {...checkout.handlers}
          accessibilityRole="button"
          accessibilityLabel={`${items} in ${kind === 'used' ? 'basket' : 'cart'}, Checkout`}
          onPress={onCheckout}
          style={({ pressed }) => [styles.checkout, pressed && styles.pressed, checkout.focusRing]}
        >
          <Icon name="cart" size={20} color={theme.chromeText} />
          <Text numberOfLines={1} style={[TYPE.label, styles.count, ink]}>
            {items}
          </Text>
          <View style={[styles.chip, { backgroundColor: theme.primaryAction }]}>
            <Text style={[TYPE.label, { color: theme.onPrimaryAction }]}>Checkout</Text>
            <Icon name="arrow-right" size={16} color={theme.onPrimaryAction} />
          </View>
        </Pressable>
        <Pressable
          {...dismiss.handlers}
          accessibilityRole="button"
          accessibilityLabel="Hide cart shortcut, keep items in cart"
          onPress={onDismiss}
          style={({ pressed }) => [styles.dismiss, pressed && styles.pressed, dismiss.focusRing]}
        >
          <Icon name="close" size={20} color={theme.chromeText} />
        </Pressable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: TOKENS.space[3],
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  pill: {
    flexDirection: 'row',
    maxWidth: '92%',
    minHeight: 52,
    borderRadius: TOKENS.radius.pill,
    shadowColor: TOKENS.shadowColor,
    ...TOKENS.elevation.raised,
  },
  checkout: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: TOKENS.space[2],
    paddingLeft: TOKENS.space[4],
    borderRadius: TOKENS.radius.pill,
  },
  count: { flexShrink: 1 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: TOKENS.space[1],
    marginLeft: TOKENS.space[1],
    paddingHorizontal: TOKENS.space[3],
    paddingVertical: TOKENS.space[2],
    borderRadius: TOKENS.radius.pill,
  },
  dismiss: {
    minWidth: TOKENS.touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
    paddingRight: TOKENS.space[1],
    borderRadius: TOKENS.radius.pill,
  },
  pressed: { opacity: 0.75 },
});
