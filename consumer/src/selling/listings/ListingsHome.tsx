import type { SellerHubSection } from '../hub/SellerHubSection';
import { NeedsAttention } from './NeedsAttention';
import { OwnListings } from './OwnListings';

interface ListingsHomeProps {
  newLabel: string;
  onOpen: (section: SellerHubSection) => void;
}

/** What waits for the seller, and all that is listed. */
export const ListingsHome = ({ newLabel, onOpen }: ListingsHomeProps) => (
  <>
    <NeedsAttention onOpen={onOpen} />
    <OwnListings newLabel={newLabel} />
  </>
);
