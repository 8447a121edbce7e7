/*
 * Lays out what a wholesale offer sells: photos, name, supplier and brand, then up to two cards of
 * facts to check before buying. All of it comes from the one review object, and nothing is fetched
 * or stored here. PartCheck and PackCheck turn their own details of the product into lines for
 * Facts, which draws the card, or return null if the product has no such details.
 */
import { Card, Stack, ThemedText } from '@marevo/ui';
import type { WholesaleOfferReview } from '../../records/WholesaleOffer';
import { OfferPhotos } from './OfferPhotos';

/** What is sold, and by whom. */
export function OfferProduct({ review }: { review: WholesaleOfferReview }) {
  const { offer, product, supplier } = review;
  // The gallery goes first, so its first photo is the large one at the start, and the offer's own
  // photo comes last. Null urls are dropped here and repeats by the Set below, because OfferPhotos
  // uses the urls as keys.
  const photos = [...product.gallery.map(({ url }) => url), offer.photo_url].filter((url) => url != null);
  return (
    <Stack gap={3}>
      <OfferPhotos photos={[...new Set(photos)]} name={offer.name} />
      <Stack gap={1}>
        <ThemedText variant="heading" accessibilityRole="text">
          {offer.name}
        </ThemedText>
        <ThemedText tone="muted">
          {[supplier.business_name, supplier.city ?? supplier.area].filter(Boolean).join(' · ')}
        </ThemedText>
        {product.brand && <ThemedText tone="muted">{product.brand}</ThemedText>}
      </Stack>
      <PartCheck review={review} />
      <PackCheck review={review} />
    </Stack>
  );
}

/** Has the buyer check that the part fits their vehicle. */
function PartCheck({ review }: { review: WholesaleOfferReview }) {
  const part = review.product.part_details;
  if (!part) return null;
  // A missing fact becomes null, undefined or an empty string, which Facts skips. With a make and
  // a year but no model, the second line is just those two with one dot between them.
  const lines = [
    part.part_number ? `Part number: ${part.part_number}` : null,
    [part.vehicle_make, part.vehicle_model, part.vehicle_year].filter(Boolean).join(' · '),
    part.part_size && `Size: ${part.part_size}`,
    part.part_specification,
  ];
  return (
    <Facts
      title="Check this part"
      lines={lines}
      advice="Check that this is the right part for your vehicle before buying."
    />
  );
}

function PackCheck({ review: { offer, product } }: { review: WholesaleOfferReview }) {
  const { pack } = offer;
  if (!product.health_details) return null;
  const { facts } = product.health_details;
  const lines = [
    pack && `Product pack: ${pack.quantity} ${pack.unit ?? ''}`,
    ...facts.map(({ label, value }) => `${label}: ${value}`),
  ];
  return (
    <Facts
      title="Check the pack"
      lines={lines}
      advice={facts.length === 0 && 'Other pack details not provided. Check with the supplier if unsure.'}
    />
  );
}

interface FactsProps {
  title: string;
  lines: (string | null | undefined)[];
  /**
   * False leaves the advice out, as PackCheck does once there is at least one fact to show.
   */
  advice: string | false;
}

const Facts = ({ title, lines, advice }: FactsProps) => (
  <Card>
    <Stack gap={1}>
      <ThemedText variant="subheading">{title}</ThemedText>
      {lines.map((line) => line && <ThemedText key={line}>{line}</ThemedText>)}
      {advice && (
        <ThemedText variant="bodySmall" tone="muted">
          {advice}
        </ThemedText>
      )}
    </Stack>
  </Card>
);
