import { Button, type IconName, ThemedText } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import type { BuyTab, RestockProduct } from '../navigation/routes';
import { useAuth } from '../session/MerchantAuthContext';
import type { BuyTabProps } from './buyState';
import { ProductWholesaleOffers } from './offers/ProductWholesaleOffers';
import { WholesaleSectors } from './sectors/WholesaleSectors';

interface ShopTabProps extends BuyTabProps {
  parts: boolean;
  /** The business buys more of this product of its own store. */
  restock?: RestockProduct;
}

/** Finds goods, and leads to the other tabs. */
export function ShopTab({ state, change, parts, restock }: ShopTabProps) {
  const { assistedDiscovery } = useAuth();
  const open = (tab: BuyTab) => change({ tab });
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
  return (
    <>
      {assistedDiscovery && (
        <ThemedText tone="muted">
          Check prices, or buy past orders again. The business adds new goods in the merchants' app.
        </ThemedText>
      )}
      {restock && (
        <Button variant="secondary" icon="arrow-left" onPress={() => change({ browsesOthers: false })}>
          Back to this product's offers
        </Button>
      )}
      <WholesaleSectors
        key={restock?.productId}
        initialSearch={restock?.name}
        parts={parts}
        shortcuts={<Shortcuts parts={parts} onOpen={open} />}
      />
    </>
  );
}

const SHORTCUTS: { tab: BuyTab; label: string; icon: IconName }[] = [
  { tab: 'suppliers', label: 'Find shops', icon: 'store' },
  { tab: 'orders', label: 'My orders', icon: 'package' },
  { tab: 'again', label: 'Buy again', icon: 'refresh' },
  { tab: 'lists', label: 'My cart', icon: 'cart' },
];

const Shortcuts = ({ parts, onOpen }: { parts: boolean; onOpen: (tab: BuyTab) => void }) => (
  <View style={styles.shortcuts}>
    {SHORTCUTS.filter(({ tab }) => !parts || tab !== 'again').map(({ tab, label, icon }) => (
      <Button key={tab} variant="secondary" icon={icon} onPress={() => onOpen(tab)} style={styles.shortcut}>
        {label}
      </Button>
    ))}
  </View>
);

const styles = StyleSheet.create({
  shortcuts: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  shortcut: { flexGrow: 1, flexBasis: '45%' },
});
