import { Stack } from '@marevo/ui';
import type { ListingFacts } from '../../records/goods/listingFacts';
import type { PackSize } from '../../records/goods/packSize';
import { buildContents } from '../../texts/buildContents';
import { FactLines } from '../FactLines';
import { VariantPicker } from '../offerDetails/VariantPicker';

interface BuildFactsProps {
  offerId: string;
  facts?: ListingFacts | null;
  pack?: PackSize | null;
  /** How many are wanted. */
  quantity?: number;
  /** The offer is on its way into the cart. */
  busy: boolean;
}

/** What one item of a building material is, and how much it holds. */
export function BuildFacts({ offerId, facts, pack, quantity, busy }: BuildFactsProps) {
  const { brand, description, specifications, included_items: included } = facts ?? {};
  const contents = buildContents(pack);
  return (
    <Stack gap={3}>
      <FactLines
        lines={[
          'Price for one item as listed',
          contents ? `Each contains ${contents}` : 'Pack size not recorded. Check the product details before ordering.',
          brand && `Brand: ${brand}`,
          description,
          ...(specifications ?? []).map(({ label, value }) => `${label}: ${value}`),
          Boolean(included?.length) && `Included: ${included?.join(', ')}`,
        ]}
      />
      <VariantPicker merchantProductId={offerId} quantity={quantity} exactOnly busy={busy} />
    </Stack>
  );
}
