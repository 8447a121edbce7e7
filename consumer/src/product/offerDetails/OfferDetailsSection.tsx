/*
 * Gathers what is known of an offer: return policy, photos, badges, restocking and a stock alert,
 * then two buttons that unfold the facts and the store record. The two open independently. The
 * store card is mounted only when opened, so its data isn't requested before. For a spare part,
 * the return policy line and photos are left out here.
 */
import { Button, ListingFactsPresentation, Row, Stack, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import type { OfferDetails } from '../../records/goods/productDetail';
import { MerchantTrustCard } from './MerchantTrustCard';
import { OfferBadges } from './OfferBadges';
import { PhotoStrip } from './PhotoStrip';
import { ProductFactsSections } from './ProductFactsSections';
import { StockAlert } from './StockAlert';

interface OfferDetailsSectionProps {
  productId: string;
  merchantProductId: string;
  merchantId: string;
  details?: OfferDetails;
  /**
   * Makes no difference for a spare part, whose photos are left out either way.
   */
  showGallery?: boolean;
  /** The product is a spare part, whose own facts stand elsewhere. */
  parts?: boolean;
}

/** All that is to be known of an offer besides price and quantity. */
export function OfferDetailsSection({
  productId,
  merchantProductId,
  merchantId,
  details,
  showGallery = true,
  parts = false,
}: OfferDetailsSectionProps) {
  const [showsFacts, setShowsFacts] = useState(false);
  const [showsStore, setShowsStore] = useState(false);
  // Has to stay below the state hooks, since React needs the same hooks in each render. Empty
  // details pass and still give both buttons.
  if (!details) return null;
  const { facts, availability, stock_alert = false } = details;
  // Food is recognised by its own block of facts, not by a category, and this affects only the
  // button's wording.
  const isFood = Boolean(facts?.prepared_food);
  return (
    <Stack gap={3}>
      {!parts && facts?.return_policy && <ThemedText variant="caption">{facts.return_policy.disclosure}</ThemedText>}
      {showGallery && !parts && <PhotoStrip merchantProductId={merchantProductId} />}
      <OfferBadges details={details} parts={parts} />
      {availability?.restock_note && <ThemedText variant="caption">{availability.restock_note}</ThemedText>}
      {availability?.state === 'OUT_OF_STOCK' && (
        <StockAlert productId={productId} merchantProductId={merchantProductId} isOn={stock_alert} />
      )}
      <Row gap={2} evenButtons>
        <Button variant="secondary" size="sm" expanded={showsFacts} onPress={() => setShowsFacts(!showsFacts)}>
          {factsLabel({ isOpen: showsFacts, isFood, parts })}
        </Button>
        <Button variant="secondary" size="sm" expanded={showsStore} onPress={() => setShowsStore(!showsStore)}>
          {showsStore ? 'Hide store information' : 'About this store'}
        </Button>
      </Row>
      {showsStore && <MerchantTrustCard merchantId={merchantId} />}
      {showsFacts && (
        <>
          <ListingFactsPresentation facts={facts} />
          <ProductFactsSections facts={facts} merchantProductId={merchantProductId} />
        </>
      )}
    </Stack>
  );
}

/**
 * Being open is checked first, then food, then parts. An open spare part therefore reads "Hide
 * product information", and food offered as a part would read "About this food" while closed.
 */
function factsLabel({ isOpen, isFood, parts }: { isOpen: boolean; isFood: boolean; parts: boolean }): string {
  if (isOpen) return isFood ? 'Hide food details' : 'Hide product information';
  if (isFood) return 'About this food';
  return parts ? 'More part details & warranty' : 'Product information';
}
