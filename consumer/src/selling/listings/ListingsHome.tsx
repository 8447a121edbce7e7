import { IntoView } from '@marevo/ui';
import { Fragment } from 'react';
import type { SellerHubSection } from '../hub/SellerHubSection';
import { NeedsAttention } from './NeedsAttention';
import { OwnListings } from './OwnListings';

interface ListingsHomeProps {
  newLabel: string;
  /** The page opens at the seller's items. */
  leadsToItems?: boolean;
  onOpen: (section: SellerHubSection) => void;
}

/** What waits for the seller, and all that is listed. */
export function ListingsHome({ newLabel, leadsToItems, onOpen }: ListingsHomeProps) {
  const ItemsPlace = leadsToItems ? IntoView : Fragment;
  return (
    <>
      <NeedsAttention onOpen={onOpen} />
      <ItemsPlace>
        <OwnListings newLabel={newLabel} />
      </ItemsPlace>
    </>
  );
}
