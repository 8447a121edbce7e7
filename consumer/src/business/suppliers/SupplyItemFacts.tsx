/*
 * Shows one item for sale, for both a supplier's goods and the matches of a search; a fact that is
 * absent gets no line.
 */
import { countOf, Stack, ThemedText } from '@marevo/ui';
import type { SupplyItem } from '../../records/business/suppliers';
import { foundPrice } from '../market/foundPrice';

/** Something that a seller has, with its price. */
export function SupplyItemFacts({ item }: { item: SupplyItem }) {
  // A minimum of 0 must end in null, as `0 &&` would leave a bare number outside a text, which
  // React Native refuses. Only an `available` of exactly false gives the stock warning:
  // SupplierGoods leaves the field out and so gets none.
  const { title, seller, basis, minimum, available, note, sponsored } = item;
  return (
    <Stack gap={1}>
      <ThemedText variant="subheading">{title}</ThemedText>
      {seller && <ThemedText tone="muted">{seller}</ThemedText>}
      <ThemedText>{`${foundPrice(item)}${basis ? ` per ${basis}` : ''}`}</ThemedText>
      {minimum ? <ThemedText variant="bodySmall">{`Minimum: ${countOf(minimum, 'selling unit')}`}</ThemedText> : null}
      {available === false && <ThemedText variant="bodySmall">Not enough stock for the minimum quantity</ThemedText>}
      {note && <ThemedText variant="bodySmall">{note}</ThemedText>}
      {sponsored && (
        <ThemedText variant="caption" tone="muted">
          Sponsored
        </ThemedText>
      )}
    </Stack>
  );
}
