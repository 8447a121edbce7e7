import { countOf, Icon, Pressable, TOKENS, useNetworkStatus, useTheme } from '@marevo/ui';
import { CountBadge } from '@marevo/ui/CountBadge';
import { useHighlight } from '@marevo/ui/useHighlight';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { cartQuery, cartUnits } from '../cartQuery';
import { basketUnits, usedBasketQuery } from './browseBasket';
import type { BrowseCartKind } from './browseCart';

interface BrowseHeaderCartProps {
  kind?: BrowseCartKind;
  onOpen: () => void;
}

/** The way to the cart in the search header of the browse screens. */
export function BrowseHeaderCart({ kind = 'cart', onOpen }: BrowseHeaderCartProps) {
  const theme = useTheme();
  const { focusRing, handlers } = useHighlight();
  const isUsed = kind === 'used';
  const count = useCount(isUsed);

  return (
    <Pressable
      {...handlers}
      accessibilityRole="button"
      accessibilityLabel={`${isUsed ? 'Basket' : 'Cart'}, ${countOf(count, 'item')}`}
      onPress={onOpen}
      style={({ pressed }) => [
        styles.button,
        { borderColor: theme.border, backgroundColor: pressed ? theme.neutralBg : theme.elevated },
        focusRing,
      ]}
    >
      <Icon name="cart" size={22} />
      <CountBadge count={count} size={18} style={styles.count} />
    </Pressable>
  );
}

/** An old count would mislead: there is none while offline, or when the read failed. */
function useCount(isUsed: boolean): number {
  const { online } = useNetworkStatus();
  const cart = useQuery({ ...cartQuery, enabled: online && !isUsed });
  const basket = useQuery({ ...usedBasketQuery, enabled: online && isUsed });
  if (!online || (isUsed ? basket : cart).isError) return 0;
  return isUsed ? basketUnits(basket.data) : cartUnits(cart.data);
}

const styles = StyleSheet.create({
  button: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: TOKENS.radius.pill,
  },
  count: { position: 'absolute', top: -2, right: -4 },
});
