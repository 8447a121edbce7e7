/*
 * Lists what a shop states of a health product in the order of the questions in `health`, between
 * the price basis and the advice to check the pack. A shop without usable answers gets a line that
 * says so, even if its brand is known.
 */
import { Stack, ThemedText } from '@marevo/ui';
import type { ListingFacts } from '../../records/goods/listingFacts';
import type { HealthDetail } from '../../records/goods/productDetail';
import { FactLines } from '../FactLines';
import { healthPackFacts } from '../parts/healthPackFacts';

/** What the buyer of a health product must compare with the pack that they need. */
export function HealthFacts({ health, facts }: { health: HealthDetail; facts?: ListingFacts | null }) {
  // Blank values are already dropped here, so a strength of ' ' counts as not provided.
  const rows = healthPackFacts(health, facts?.specifications);
  return (
    <Stack gap={2}>
      <ThemedText variant="subheading">What you are buying</ThemedText>
      <FactLines
        lines={[
          'Price for one listed item',
          facts?.brand && `Brand: ${facts.brand}`,
          ...rows.map(({ label, value }) => `${label}: ${value}`),
          health.medicine && 'Check the name, strength and amount on the pack before ordering.',
          rows.length === 0 && 'Pack or product details not provided by this shop.',
        ]}
      />
    </Stack>
  );
}
