import { DiscoveryPhoto, Icon } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import { getBaseUrl } from '../../api/clientSession';
import type { BuyerPurchaseOrderRow } from '../../records/BuyerOrders';

type DisplayItem = NonNullable<BuyerPurchaseOrderRow['display_items']>[number];

/** The first goods of an order. */
export const OrderPicture = ({ item }: { item?: DisplayItem }) => (
  <View style={styles.frame}>
    {item?.thumbnailUrl ? (
      <DiscoveryPhoto
        uri={item.thumbnailUrl}
        baseUrl={getBaseUrl()}
        resizeMode="contain"
        accessibilityLabel={item.name}
        style={styles.photo}
      />
    ) : (
      <Icon name="package" size={32} />
    )}
  </View>
);

const styles = StyleSheet.create({
  frame: { width: 64, height: 64, alignItems: 'center', justifyContent: 'center' },
  photo: { width: 64, height: 64 },
});
