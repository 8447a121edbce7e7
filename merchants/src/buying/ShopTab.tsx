/*
 * Shows the goods to buy, with buttons that lead to the other tabs through `change`. The first
 * view that fits wins: the offers for a product to restock, then a refusal from the agent's cart,
 * then the search through all sectors. Going from the offers to the search and back flips
 * `browsesOthers` in the shared state, so the choice is not kept here.
 */
import { Button, countOf, type IconName, InlineAlert, Stack, ThemedText } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import type { BuyTab, RestockProduct } from '../navigation/routes';
import { useAuth } from '../session/MerchantAuthContext';
import type { BuyTabProps } from './buyState';
import { ProductWholesaleOffers } from './offers/ProductWholesaleOffers';
import { WholesaleSectors } from './sectors/WholesaleSectors';
import { useAgentsCart } from './useAgentsCart';

interface ShopTabProps extends BuyTabProps {
  parts: boolean;
  /** The business buys more of this product of its own store. */
  restock?: RestockProduct;
}

/** Finds goods, and leads to the other tabs. */
export function ShopTab({ state, change, parts, restock }: ShopTabProps) {
  const { products, refusal } = useAgentsCart();
  const open = (tab: BuyTab) => change({ tab });
  // Checked before the refusal, so the offers for a restocked product appear even if there is one.
  if (restock && !state.browsesOthers) {
    return (
      <>
        <Button variant="secondary" icon="cart" onPress={() => open('lists')}>
          My cart
        </Button>
        <ProductWholesaleOffers
          productId={restock.productId}
          name={restock.name}
          parts={parts}
          onBrowseOther={() => change({ browsesOthers: true })}
        />
      </>
    );
  }
  // The orders stay within reach here, although the goods and the cart do not.
  if (refusal) {
    return (
      <>
        <InlineAlert>{refusal}</InlineAlert>
        <Button variant="secondary" icon="package" onPress={() => open('orders')}>
          My orders
        </Button>
      </>
    );
  }
  // The product's id is the key of the search, so another product starts a new one with its own
  // name instead of keeping the old words.
  return (
    <>
      {restock && (
        <Button variant="secondary" icon="arrow-left" onPress={() => change({ browsesOthers: false })}>
          Back to this product's offers
        </Button>
      )}
      <WholesaleSectors
        key={restock?.productId}
        initialSearch={restock?.name}
        parts={parts}
        shortcuts={<Shortcuts parts={parts} products={products} onOpen={open} />}
      />
    </>
  );
}

function cartText(products?: number): string {
  // An empty line, so that the buttons below don't move under a finger once the cart is read.
  if (products === undefined) return '\u00a0';
  // For one product this reads "The cart holds 1 product to order."
  return products > 0 ? `The cart holds ${countOf(products, 'product')} to order.` : 'The cart is empty.';
}

/**
 * "Buy again" is filtered out for spare parts, because `BuySection` shows nothing under that tab
 * for them.
 */
const SHORTCUTS: { tab: BuyTab; label: string; icon: IconName }[] = [
  { tab: 'suppliers', label: 'Find shops', icon: 'store' },
  { tab: 'orders', label: 'My orders', icon: 'package' },
  { tab: 'again', label: 'Buy again', icon: 'refresh' },
  { tab: 'lists', label: 'My cart', icon: 'cart' },
];

interface ShortcutsProps {
  parts: boolean;
  /** How many wait in the cart of an agent, once that is known. */
  products?: number;
  onOpen: (tab: BuyTab) => void;
}

/** The ways to the other tabs. Agents also read what they can do there. */
function Shortcuts({ parts, products, onOpen }: ShortcutsProps) {
  const { assistedDiscovery } = useAuth();
  return (
    <>
      {assistedDiscovery && (
        <Stack gap={1}>
          <ThemedText variant="subheading">{cartText(products)}</ThemedText>
          <ThemedText tone="muted">
            Unsent orders wait in "My orders". Check prices, or buy past orders again. The business adds new goods in
            the merchants' app.
          </ThemedText>
        </Stack>
      )}
      <View style={styles.shortcuts}>
        {SHORTCUTS.filter(({ tab }) => !parts || tab !== 'again').map(({ tab, label, icon }) => (
          <Button
            key={tab}
            variant={tab === 'lists' && products ? 'primary' : 'secondary'}
            icon={icon}
            onPress={() => onOpen(tab)}
            style={styles.shortcut}
          >
            {label}
          </Button>
        ))}
      </View>
    </>
  );
}

/**
 * Two buttons of 45% fit in a row and a third wraps. Growing fills the rest, so the last of the
 * three buttons for spare parts takes a whole row.
 */
const styles = StyleSheet.create({
  shortcuts: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  shortcut: { flexGrow: 1, flexBasis: '45%' },
});
