/*
 * Turns the facts of a building material into lines for `FactLines`, with the price basis and the
 * pack size ahead of what the shop says. A missing brand, description or list leaves its line out,
 * whereas a missing pack size is said openly, because the buyer needs it to work out an amount.
 */
import type { ListingFacts } from '../../records/goods/listingFacts';
import type { PackSize } from '../../records/goods/packSize';
import { buildContents } from '../../texts/buildContents';
import { FactLines } from '../FactLines';

interface BuildFactsProps {
  facts?: ListingFacts | null;
  pack?: PackSize | null;
}

/** What one item of a building material is, and how much it holds. */
export function BuildFacts({ facts, pack }: BuildFactsProps) {
  const { brand, description, specifications, included_items: included } = facts ?? {};
  // Without a count, this is the content of one item.
  const contents = buildContents(pack);
  return (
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
  );
}
