import { Stack } from '@marevo/ui';
import { FactLines } from '../FactLines';
import type { ListingFacts } from '../listingFacts';
import type { PackSize } from '../packSize';
import { buildContents } from '../parts/buildContents';

interface BuildFactsProps {
  facts?: ListingFacts | null;
  pack?: PackSize | null;
}

/** What one item of a building material is, and how much it holds. */
export function BuildFacts({ facts, pack }: BuildFactsProps) {
  const { brand, description, specifications = [], included_items = [] } = facts ?? {};
  const contents = buildContents(pack);
  return (
    <Stack gap={3}>
      <FactLines
        lines={[
          'Price for one item as listed',
          contents ? `Each contains ${contents}` : 'Pack size not recorded. Check the product details before ordering.',
          brand && `Brand: ${brand}`,
          description,
          ...specifications.map(({ label, value }) => `${label}: ${value}`),
          included_items.length > 0 && `Included: ${included_items.join(', ')}`,
        ]}
      />
    </Stack>
  );
}
