/*
 * Draws one shop found by a search, with its facts, its order terms and a button to its catalogue.
 * Everything comes from the summary passed in; the card reads nothing itself and leaves out lines
 * for which the shop has no value.
 */
import { Badge, Button, Card, countOf, formatUgx, Row, Stack, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { WholesaleNavigation } from '../../navigation/WholesaleScreen';
import type { WholesalerSummary } from '../../records/WholesaleShop';
import { SupplierPhoto } from '../../shared/SupplierPhoto';

/** A shop in the results of a search. */
export function ShopCard({ shop }: { shop: WholesalerSummary }) {
  const navigation = useNavigation<WholesaleNavigation>();
  // The merchant id is renamed to fit the parameter of the catalogue screen and also marks the
  // button for tests, as several cards can be on one page.
  const { merchant_id: merchantId, business_name, min_order_value } = shop;
  // Missing parts are dropped before joining, so a shop with only a city shows no stray comma, and
  // one with neither gives an empty text and no line.
  const place = [shop.area, shop.city].filter(Boolean).join(', ');
  // The smallest order is turned into a number before it is compared: a missing value, zero or
  // text that is no number is not above 0, so its line is left out.
  return (
    <Card>
      <Stack gap={3}>
        <Row align="flex-start">
          <SupplierPhoto name={business_name} logo={shop.logo_url} banner={shop.banner_url} />
          <View style={styles.facts}>
            <ThemedText variant="heading" accessibilityRole="text">
              {business_name}
            </ThemedText>
            {place !== '' && <ThemedText tone="muted">{place}</ThemedText>}
            {shop.sponsored && <Badge tone="info">Sponsored</Badge>}
            {shop.relationship === 'ACTIVE' && <ThemedText variant="label">Your regular shop</ThemedText>}
            <ThemedText variant="bodySmall">
              {shop.products > 0
                ? countOf(shop.products, 'listed product', 'listed goods')
                : 'No goods listed for you yet'}
            </ThemedText>
          </View>
        </Row>
        {Number(min_order_value) > 0 && (
          <ThemedText variant="bodySmall">{`Smallest order: ${formatUgx(Number(min_order_value))}`}</ThemedText>
        )}
        {shop.free_delivery_offered && (
          <ThemedText variant="bodySmall" tone="muted">
            Free delivery may be available. Check at ordering.
          </ThemedText>
        )}
        <Button
          block
          variant="secondary"
          testID={`wholesaler-${merchantId}`}
          about={business_name}
          onPress={() => navigation.navigate('WholesalerCatalogue', { merchantId })}
        >
          See goods in this shop
        </Button>
      </Stack>
    </Card>
  );
}

/**
 * The facts take the width left beside the photo, and aligning them to the start keeps the badge
 * from stretching across it.
 */
const styles = StyleSheet.create({ facts: { flex: 1, gap: 4, alignItems: 'flex-start' } });
