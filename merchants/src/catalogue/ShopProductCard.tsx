/*
 * Shows one product with its photo, its price, the buyer's own price if there is one and the
 * amounts it can be bought in, and opens the offer's detail screen from its button. `memo` skips
 * rendering again while `product` is the same object, so a changed product has to arrive as a new
 * object rather than be altered in place.
 */
import {
  Badge,
  Button,
  Card,
  DiscoveryPhoto,
  formatDeadline,
  MetaText,
  NameText,
  PriceText,
  Row,
  Stack,
  ThemedText,
} from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { getBaseUrl } from '../api/clientSession';
import type { WholesaleNavigation } from '../navigation/WholesaleScreen';
import { moneyText } from '../records/moneyText';
import type { ShopCatalogueProduct } from '../records/WholesaleShop';

/** Goods of the shop, at the price for the smallest order. */
export const ShopProductCard = memo(({ product }: { product: ShopCatalogueProduct }) => {
  const navigation = useNavigation<WholesaleNavigation>();
  // The price at the minimum stays the main price even when the buyer has a price of their own,
  // which goes into a badge below it.
  const { name, price_at_minimum: price, your_price: ownPrice, order_multiple: group } = product;
  // `||` rather than `??`, so an empty `price_per` also reads as “unit”.
  const unit = product.price_per || 'unit';
  // Parts that don't apply are falsy and are filtered out before joining. Stock 40, a minimum of 2
  // and an `order_multiple` of 0 give “40 available · buy at least 2”, as the 0 drops the last
  // part.
  const amounts = [
    `${product.available_stock ?? 0} available`,
    price && `buy at least ${price.quantity}`,
    group && `in groups of ${group}`,
  ];
  return (
    <Card testID={`wholesale-product-${product.merchant_product_id}`}>
      <Stack gap={3}>
        <Row align="flex-start">
          <View style={styles.photo}>
            <DiscoveryPhoto
              uri={product.photo_url}
              baseUrl={getBaseUrl()}
              resizeMode="cover"
              accessibilityLabel={name}
              fallback={
                <ThemedText variant="caption" tone="muted" style={styles.missing}>
                  No product photo
                </ThemedText>
              }
              style={styles.photo}
            />
          </View>
          <View style={styles.facts}>
            <NameText>{name}</NameText>
            <PriceText>{`${moneyText(price?.unit_price)} per ${unit}`}</PriceText>
            <MetaText>Delivery not included.</MetaText>
          </View>
        </Row>
        {ownPrice && (
          <Badge tone="info">
            {`Your special price: ${moneyText(ownPrice.unit_price)}${ownPrice.valid_until ? ` until ${formatDeadline(ownPrice.valid_until)}` : ''}`}
          </Badge>
        )}
        <MetaText>{amounts.filter(Boolean).join(' · ')}</MetaText>
        <Button
          variant="secondary"
          block
          accessibilityLabel={`See product: ${name}`}
          onPress={() => navigation.navigate('WholesaleOfferDetail', { offerId: product.wholesale_offer_id })}
        >
          See product
        </Button>
      </Stack>
    </Card>
  );
});

/**
 * `photo` styles both the frame and the picture within it, so the two keep one size. `facts` takes
 * the rest of the row's width.
 */
const styles = StyleSheet.create({
  photo: { width: 112, height: 112, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  missing: { textAlign: 'center' },
  facts: { flex: 1, gap: 4 },
});
