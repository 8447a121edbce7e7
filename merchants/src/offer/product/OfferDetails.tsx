/*
 * Puts the longer texts on the product and its shop behind a toggle, and renders them only while
 * it is open. Whether it is open is kept in the offer's state, and `chooseQuantity` leaves that
 * alone, so choosing another quantity does not close it. Both sections read the same review and
 * change nothing.
 */
import { formatUgx, Row, Section, Stack, ThemedText } from '@marevo/ui';
import { CategoryPicture } from '@marevo/ui/catalogue';
import { estimatedPiecePrice } from '@marevo/ui/trade';
import { StyleSheet, View } from 'react-native';
import { getBaseUrl } from '../../api/clientSession';
import { PanelToggle } from '../../shared/PanelToggle';
import { SupplierPhoto } from '../../shared/SupplierPhoto';
import type { OfferPartProps } from '../useOffer';

/** The longer texts on the product and on its shop. */
export function OfferDetails(part: OfferPartProps) {
  const { state, change } = part.offer;
  // Left out until the first press, which counts as closed.
  const isOpen = state.showsDetails === true;
  return (
    <>
      <PanelToggle
        isOpen={isOpen}
        onToggle={() => change({ showsDetails: !isOpen })}
        labels={['Product and shop details', 'Hide details']}
      />
      {isOpen && (
        <>
          <ProductDetails {...part} />
          <ShopDetails {...part} />
        </>
      )}
    </>
  );
}

function ProductDetails({ offer: { isCurrent }, review }: OfferPartProps) {
  const { category_path: path, description, health_details } = review.product;
  // May be null, in which case the line on the price per item is left out. It is also left out
  // while the review is not current, so that no outdated price is shown.
  const piecePrice = estimatedPiecePrice(review.quote.unit_price, review.offer.units_per_trade_unit);
  // Category pictures appear only for goods without health details. An empty description counts as
  // none.
  return (
    <Section title="Product details">
      {!health_details && path.length > 0 && (
        <Row wrap align="flex-start">
          {path.map((category) => (
            <View key={category.id} style={styles.category}>
              <CategoryPicture node={category} baseUrl={getBaseUrl()} style={styles.picture} />
              <ThemedText variant="caption" style={styles.name}>
                {category.name}
              </ThemedText>
            </View>
          ))}
        </Row>
      )}
      <ThemedText>{description || 'No description'}</ThemedText>
      {isCurrent && piecePrice !== null && (
        <ThemedText>{`About ${formatUgx(piecePrice)} per item before delivery`}</ThemedText>
      )}
    </Section>
  );
}

function ShopDetails({ review: { supplier: shop } }: OfferPartProps) {
  // Dropping empty parts first means that a lone city gets no stray dot. With neither part the
  // text is empty, and its line is left out.
  const place = [shop.area, shop.city].filter(Boolean).join(' · ');
  return (
    <Section title="Shop details">
      <Row>
        {(shop.logo_url || shop.banner_url) && (
          <SupplierPhoto name={shop.business_name} logo={shop.logo_url} banner={shop.banner_url} />
        )}
        <Stack gap={1} style={styles.shop}>
          <ThemedText variant="subheading">{shop.business_name}</ThemedText>
          {place !== '' && <ThemedText tone="muted">{place}</ThemedText>}
        </Stack>
      </Row>
      {shop.selling_terms && <ThemedText>{shop.selling_terms}</ThemedText>}
      {shop.relationship === 'ACTIVE' && <ThemedText>You are a regular buyer here.</ThemedText>}
      <ThemedText variant="bodySmall" tone="muted">
        Stock is confirmed when the shop accepts the order. Prices are checked again before ordering.
      </ThemedText>
    </Section>
  );
}

/**
 * `flex: 1` gives the shop's name the width left beside the photo, so a long one wraps.
 */
const styles = StyleSheet.create({
  category: { width: 88, alignItems: 'center', gap: 4 },
  picture: { width: 56, height: 56 },
  name: { textAlign: 'center' },
  shop: { flex: 1 },
});
