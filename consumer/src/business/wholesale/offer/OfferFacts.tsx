/*
 * Shows the fixed facts of an offer: photo, names, unit price, smallest purchase and stock.
 * Everything comes from the detail it is given, and parts that are absent are left out. The photo
 * is the first of the product's gallery, then the offer's own, and otherwise a placeholder.
 */
import { DiscoveryPhoto, formatMoneyText, MediaPlaceholder, Stack, ThemedText } from '@marevo/ui';
import { tradeUnitText } from '@marevo/ui/trade';
import { StyleSheet } from 'react-native';
import { getApiBaseUrl } from '../../../api/baseUrl';
import type { BusinessOfferDetail } from '../../../records/business/wholesale';
import { joined } from '../../../texts/joined';

/** What the goods are, who sells them, and in which quantities. */
export function OfferFacts({ detail }: { detail: BusinessOfferDetail }) {
  const { offer, product, supplier, quote, availability } = detail;
  // A multiple of 6 adds "groups of 6" to the smallest purchase. A multiple of 1 or none adds
  // nothing.
  const groups = (offer.order_multiple ?? 1) > 1 ? ` · groups of ${offer.order_multiple}` : '';
  // The quote counts the pieces for the whole quantity, so they are divided by it: 48 pieces in 4
  // units make 12, and the price reads as per unit "of 12". Without a count the result is 0 and no
  // pieces are named.
  const inEach = (quote.contained_units ?? 0) / quote.quantity;
  const pieces = inEach > 1 ? ` of ${inEach}` : '';
  return (
    <>
      <DiscoveryPhoto
        accessibilityLabel={offer.name}
        uri={product.gallery[0]?.url ?? offer.photo_url}
        baseUrl={getApiBaseUrl()}
        resizeMode="contain"
        fallback={<MediaPlaceholder height={180} />}
        style={styles.photo}
      />
      <Stack gap={1}>
        <ThemedText variant="heading">{offer.name}</ThemedText>
        <ThemedText>{joined([supplier.business_name, supplier.city], ' · ')}</ThemedText>
        {product.brand && <ThemedText tone="muted">{product.brand}</ThemedText>}
        {product.description && <ThemedText tone="muted">{product.description}</ThemedText>}
      </Stack>
      <Stack gap={1}>
        <ThemedText variant="title" accessibilityRole="text">
          {`${formatMoneyText(quote.unit_price)} per ${tradeUnitText(quote.trade_unit, 'unit')}${pieces}`}
        </ThemedText>
        <ThemedText>{`Buy at least ${offer.minimum_valid_quantity}${groups}`}</ThemedText>
        <ThemedText>{`${availability.available_trade_units} available now`}</ThemedText>
        {supplier.min_order_value && (
          <ThemedText>{`Minimum purchase from this shop: ${formatMoneyText(supplier.min_order_value)}`}</ThemedText>
        )}
      </Stack>
    </>
  );
}

const styles = StyleSheet.create({ photo: { width: '100%', height: 180 } });
