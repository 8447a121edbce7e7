/*
 * Lists the offers of all shops behind a button that opens and closes the list, and lets the buyer
 * pick another one. Whether the list is open and which shop is chosen live in the page state: the
 * button and the cards only dispatch, and the new choice comes back as the `offer` prop. Each card
 * sums up a shop in a few lines, with part details for spare parts and pack facts for other goods.
 */
import { Badge, Button, formatUgx, Pressable, Row, Stack, ThemedText, TOKENS, useTheme } from '@marevo/ui';
import { useHighlight } from '@marevo/ui/useHighlight';
import { StyleSheet } from 'react-native';
import type { ListingFacts } from '../../records/goods/listingFacts';
import { effectivePrice, type MerchantOffer } from '../../records/goods/merchantOffer';
import type { PartCompatibility } from '../../records/goods/partCompatibility';
import {
  type HealthDetail,
  type OfferDetails,
  type ProductDetailRecord,
  usedCondition,
} from '../../records/goods/productDetail';
import { partDetail } from '../../texts/partDetail';
import { healthPackFacts } from '../parts/healthPackFacts';
import { offerStockLabel } from './offerStockLabel';
import type { ProductKind } from './productKind';
import type { ProductPageModel } from './useProductPage';

interface ShopComparisonProps {
  page: ProductPageModel;
  record: ProductDetailRecord;
  kind: ProductKind;
  offers: readonly MerchantOffer[];
  /**
   * The offer now on the page, if there is one. It must be the very object that is in `offers`,
   * because the cards are compared with `===`: an equal copy would leave every shop without its
   * "Selected shop" badge.
   */
  offer?: MerchantOffer;
}

/** The shops that sell the product, to choose another one. */
export function ShopComparison({ page, record, kind: { isSparePart }, offers, offer: shown }: ShopComparisonProps) {
  const { state, dispatch, adding } = page;
  // True while any offer is on its way into the cart. It locks the button and all cards, so the
  // chosen shop cannot be changed from here in the meantime.
  const busy = adding !== undefined;
  // A single offer that is already shown leaves nothing to compare. A single offer that is not
  // shown still gets its card, as the buyer must be able to choose it.
  if (offers.length === 0 || (offers.length === 1 && shown)) return null;
  return (
    <Stack gap={3}>
      <Button
        variant="secondary"
        trailingIcon={state.isComparing ? 'chevron-up' : 'chevron-down'}
        disabled={busy}
        expanded={state.isComparing}
        onPress={() => dispatch({ type: 'comparisonToggled' })}
      >
        {state.isComparing ? 'Hide other shops' : `${isSparePart ? 'Other shops' : 'Compare shops'} (${offers.length})`}
      </Button>
      {state.isComparing && isSparePart && (
        <ThemedText variant="bodySmall">Check each shop’s part details separately.</ThemedText>
      )}
      {state.isComparing &&
        offers.map((offer) => (
          <ShopCard
            key={offer.merchant_product_id}
            offer={offer}
            details={record.offer_details?.[offer.merchant_product_id]}
            health={record.health_detail}
            isSparePart={isSparePart}
            isShown={offer === shown}
            disabled={busy}
            onPress={() => dispatch({ type: 'shopChosen', offerId: offer.merchant_product_id })}
          />
        ))}
    </Stack>
  );
}

interface ShopCardProps {
  offer: MerchantOffer;
  details?: OfferDetails;
  /**
   * Belongs to the product and is the same on every card. What differs from shop to shop comes
   * from `details`.
   */
  health?: HealthDetail | null;
  isSparePart: boolean;
  isShown: boolean;
  disabled: boolean;
  onPress: () => void;
}

function ShopCard({ offer, details, health, isSparePart, isShown, disabled, onPress }: ShopCardProps) {
  const { elevated, neutralBg, border, text } = useTheme();
  const { focusRing, handlers } = useHighlight();
  const { business_name, merchant_city, sponsored } = offer;
  // A spare part always gets a line, if only to say that details are missing. For other goods the
  // text may be empty, and the line is then left out.
  const facts = isSparePart ? partFacts(details?.facts?.motors_compatibility) : packFacts(health, details?.facts);
  // The card stays pressable when its shop is already selected; a press then dispatches the same
  // id again. The focus ring comes last in the styles so that the card's own styles do not
  // override it.
  return (
    <Pressable
      accessibilityRole="button"
      aria-selected={isShown}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      {...handlers}
      style={({ pressed }) => [
        styles.card,
        { backgroundColor: pressed ? neutralBg : elevated, borderColor: isShown ? text : border },
        disabled && styles.disabled,
        focusRing,
      ]}
    >
      <Row gap={2} wrap justify="space-between" align="flex-start">
        <ThemedText variant="subheading" accessibilityRole="text" style={styles.name}>
          {business_name}
        </ThemedText>
        <ThemedText variant="numeric">{formatUgx(effectivePrice(offer))}</ThemedText>
      </Row>
      {merchant_city ? <ThemedText variant="bodySmall">{`Store town: ${merchant_city}`}</ThemedText> : null}
      <ThemedText variant="bodySmall" tone="muted">
        {[usedCondition(details), offerStockLabel(offer, details)].filter(Boolean).join(' · ')}
      </ThemedText>
      {facts !== '' && <ThemedText variant="bodySmall">{facts}</ThemedText>}
      {(sponsored || isShown) && (
        <Row gap={2} wrap>
          {sponsored && <Badge>Sponsored</Badge>}
          {isShown && <Badge tone="success">Selected shop</Badge>}
        </Row>
      )}
    </Pressable>
  );
}

/**
 * The keys of the part rows that go on a card. The list only picks rows: their order on the card
 * is the one partDetail gives them.
 */
const COMPARED = ['part_number', 'part_size', 'vehicle_make', 'model'];

/** The strength, the number of tablets and the like, in one line. */
function packFacts(health?: HealthDetail | null, facts?: ListingFacts | null): string {
  // Without health details there are no values, and joining none gives the empty text that
  // ShopCard tests for.
  const values = health ? healthPackFacts(health, facts?.specifications) : [];
  return values.map(({ value }) => value).join(' · ');
}

/** What tells the shops' parts from each other, in one line. */
function partFacts(part: PartCompatibility | null | undefined): string {
  // Rows with the values "A1" for `part_number` and "B2" for `model` become "A1 · B2", and a row
  // with another key is dropped. If none is left, the joined text is empty and `||` puts the
  // notice in its place; `??` would let the empty text through.
  const values = partDetail(part).rows.filter(({ key }) => COMPARED.includes(key));
  return values.map(({ value }) => value).join(' · ') || 'Part details not provided';
}

const styles = StyleSheet.create({
  card: { padding: TOKENS.space[4], gap: TOKENS.space[1], borderWidth: 1, borderRadius: TOKENS.radius.lg },
  disabled: { opacity: 0.5 },
  name: { flexShrink: 1 },
});
