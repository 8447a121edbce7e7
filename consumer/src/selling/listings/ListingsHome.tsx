import { IntoView } from '@marevo/ui';
import { Fragment } from 'react';
import type { SellerHubSection } from '../hub/SellerHubSection';
import { NeedsAttention } from './NeedsAttention';
import { OwnListings, type OwnListingsProps } from './OwnListings';

interface ListingsHomeProps extends OwnListingsProps {
  /** The page opens at the seller's items. */
  leadsToItems?: boolean;
  onOpen: (section: SellerHubSection) => void;
}

/** What waits for the seller, and all that is listed. */
export function ListingsHome({ leadsToItems, onOpen, ...own }: ListingsHomeProps) {
  const ItemsPlace = leadsToItems ? IntoView : Fragment;
  return (
    <>
      <NeedsAttention onOpen={onOpen} />
      <ItemsPlace>
        <OwnListings {...own} />
      </ItemsPlace>
    </>
  );
}
