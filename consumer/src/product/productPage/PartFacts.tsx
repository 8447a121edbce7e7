/*
 * Arranges the facts of a spare part around `PartsFitCard`: condition and description before it,
 * then authenticity, warranty and returns, then the shop itself.
 */
import { Stack } from '@marevo/ui';
import type { ListingFacts } from '../../records/goods/listingFacts';
import type { MerchantOffer } from '../../records/goods/merchantOffer';
import { FactLines } from '../FactLines';
import { MerchantPanel } from '../merchantPanel/MerchantPanel';
import { PartsFitCard } from '../parts/PartsFitCard';

interface PartFactsProps {
  offer: MerchantOffer;
  productId: string;
  facts?: ListingFacts | null;
}

/** What helps to tell whether a spare part is the right one. */
export function PartFacts({ offer: { merchant_id }, productId, facts }: PartFactsProps) {
  // Facts may be null or incomplete. The condition then reads 'Condition not stated', and the fit
  // card gets no compatibility and says that details are lacking, so silence is not taken for a
  // good sign.
  const { condition, description, authenticity, warranty, return_policy } = facts ?? {};
  return (
    <Stack gap={3}>
      <FactLines lines={[condition?.label ?? 'Condition not stated', description]} />
      <PartsFitCard compatibility={facts?.motors_compatibility} />
      <FactLines
        lines={[
          authenticity?.merchant_declaration_label,
          authenticity?.marevo_verification_label,
          warranty?.summary,
          return_policy?.disclosure,
        ]}
      />
      <MerchantPanel merchantId={merchant_id} productId={productId} parts />
    </Stack>
  );
}
