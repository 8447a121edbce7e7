import { getAssetOffers } from '../../../api/calls/assetOffers';
import { getAssetListingNow } from '../../../api/calls/assets';
import { usePolledQuery } from '../../../shared/usePolledQuery';
import { FailedChecks } from '../../trust/FailedChecks';
import type { DealProps } from '../useDeal';

/**
 * Names the checks of the listing that did not pass: one may have failed since the buyer read them there. A deal doesn't
 * name its listing, but the offer from which it came does.
 */
export function ChecksBeforePaying({ deal: { dealId, kind } }: DealProps) {
  const { data } = usePolledQuery({
    queryKey: ['deal-listing', dealId, kind.vertical],
    queryFn: async () => {
      const { offers } = await getAssetOffers(kind.vertical);
      const offer = offers?.find(({ deal_id }) => deal_id === dealId);
      return offer ? getAssetListingNow(offer.listing_id) : null;
    },
    pollMs: () => false,
  });
  return data ? <FailedChecks data={data} /> : null;
}
