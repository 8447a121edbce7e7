import type { SellerHubSection } from '../hub/SellerHubSection';
import { NeedsAttention } from './NeedsAttention';
import { OwnListings } from './OwnListings';

/** What waits for the seller, and all that is listed. */
export const ListingsHome = ({ onOpen }: { onOpen: (section: SellerHubSection) => void }) => (
  <>
    <NeedsAttention onOpen={onOpen} />
    <OwnListings />
  </>
);
