/*
 * Lays out a loaded farm product: photos, price and pack, merchant, then the buttons. It keeps no
 * state and reads nothing itself; the product and the cart's limits come in as props, and each
 * press goes back through a callback. Facts that the merchant left out are either skipped or, for
 * the pack, said to be missing.
 */
import { Button, formatUgx, InlineAlert, Stack, ThemedText } from '@marevo/ui';
import { farmPackLabel } from '../../catalogue/farm/farmPack';
import { FarmGallery } from './FarmGallery';
import type { FarmListingPreview } from './farmListing';

interface FarmProductProps {
  product: FarmListingPreview;
  /** The farm cart has room for one more. */
  canAdd: boolean;
  /**
   * Counts the cart's lines, not the pieces in them: one line with a quantity of 5 adds 1 to the
   * number on the cart button.
   */
  cartLines: number;
  onAdd: () => void;
  onOpenCart: () => void;
  onRefresh: () => void;
}

export function FarmProduct({ product, canAdd, cartLines, onAdd, onOpenCart, onRefresh }: FarmProductProps) {
  const { name, price, availability, photos, merchant_name, merchant_city, brand, condition } = product;
  // Without a label the price line says that the pack size isn't stated, so that nobody takes the
  // price for that of a known amount.
  const pack = farmPackLabel(product.pack);
  // The gallery's key is the list of photos itself. When a refresh brings other photos the gallery
  // starts afresh, and a place from the old list can't point past the end of a shorter one.
  return (
    <Stack evenButtons>
      <FarmGallery key={JSON.stringify(photos)} photos={photos} name={name} />
      <Stack gap={1}>
        <ThemedText variant="subheading" accessibilityRole="header">
          {name}
        </ThemedText>
        <ThemedText variant="heading" accessibilityRole="text">
          {formatUgx(price)}
        </ThemedText>
        <ThemedText variant="bodySmall" tone="muted">
          {pack ? `Price for ${pack}` : 'Price for one selling unit. Pack size not stated.'}
        </ThemedText>
        <ThemedText>{availability === 'LOW_STOCK' ? 'Few left' : 'Available'}</ThemedText>
      </Stack>
      <Stack gap={1}>
        <ThemedText variant="subheading" accessibilityRole="text">
          {merchant_name}
        </ThemedText>
        {merchant_city && <ThemedText tone="muted">{merchant_city}</ThemedText>}
        {brand && <ThemedText>{`Brand: ${brand}`}</ThemedText>}
        {condition && <ThemedText>{`Condition: ${condition}`}</ThemedText>}
      </Stack>
      {!canAdd && (
        <InlineAlert tone="warning">
          Your cart has reached its limit. Open your cart to change quantities or remove an item.
        </InlineAlert>
      )}
      <Button disabled={!canAdd} onPress={onAdd}>
        Add to Farm cart
      </Button>
      <Button variant="secondary" onPress={onOpenCart}>{`My Farm cart (${cartLines})`}</Button>
      <Button variant="secondary" icon="refresh" onPress={onRefresh}>
        Refresh price
      </Button>
    </Stack>
  );
}
