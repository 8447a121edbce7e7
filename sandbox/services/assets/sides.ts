import type { AssetListing } from '../../records/assetListing';

export type Side = 'BUYER' | 'SELLER';

/** A record between the buyer and the seller of a listing. */
interface Between {
  buyerId: string;
  listing: AssetListing;
}

export const otherSide = (side: Side): Side => (side === 'BUYER' ? 'SELLER' : 'BUYER');

/** On which side a person stands; nothing for a stranger. */
export function sideOf({ buyerId, listing }: Between, personId: string): Side | undefined {
  if (buyerId === personId) return 'BUYER';
  return listing.seller.id === personId ? 'SELLER' : undefined;
}
