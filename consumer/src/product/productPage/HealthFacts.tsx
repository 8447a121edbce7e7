import { Stack, ThemedText } from '@marevo/ui';
import { FactLines } from '../FactLines';
import type { ListingFacts } from '../listingFacts';
import { healthPackFacts } from '../parts/healthPackFacts';
import type { HealthDetail } from '../productDetail';

/** What the buyer of a health product must compare with the pack that they need. */
export function HealthFacts({ health, facts }: { health: HealthDetail; facts?: ListingFacts | null }) {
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
