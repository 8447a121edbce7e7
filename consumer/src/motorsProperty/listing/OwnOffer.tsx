import { InlineAlert } from '@marevo/ui';
import type { AssetListing } from '../../records/assets/AssetListing';
import { usePolledQuery } from '../../shared/usePolledQuery';
import { motorPrice } from '../facts/motorPrice';
import { firstOffer, isCurrent, motorOfferStatus } from '../offers/offerRules';
import { offersQuery } from '../offers/useOffers';
import type { ListingWrites } from './useListingWrites';

/** How often an offer is read that the other side may answer. */
const POLL_MS = 15_000;

interface OwnOfferProps {
  listing: AssetListing;
  writes: ListingWrites;
  panels: { open?: string; toggle: (panel: 'offer') => void };
}

/** Where the viewer's own offer on a listing stands, or the one that was made to them, until the offers are unfolded. */
export function OwnOffer({ listing: { listingId, vertical }, writes, panels }: OwnOfferProps) {
  const isTold = writes.isOpen && panels.open !== 'offer';
  const { data } = usePolledQuery({
    ...offersQuery({ vertical, listingId, offset: 0 }),
    isOpen: isTold,
    pollMs: (now) => !!now?.offers?.some(isCurrent) && POLL_MS,
  });
  const offer = isTold && firstOffer(data?.offers ?? []);
  if (!offer) return null;
  return (
    <InlineAlert
      tone={offer.state === 'ACCEPTED' ? 'success' : 'warning'}
      action={{ label: 'See offer', onPress: () => panels.toggle('offer') }}
    >{`${motorOfferStatus(offer)}: ${motorPrice(offer.amount, offer.currency)}`}</InlineAlert>
  );
}
