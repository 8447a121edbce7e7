import { InlineAlert } from '@marevo/ui';
import type { AssetSide } from '../records/assets/AssetOffer';

interface NoLongerForSaleProps {
  listing: { state: string };
  /** The viewer's side, if the two sides have yet to agree. */
  role?: AssetSide;
  /** Whether the two sides have agreed, or need not: then the notice only tells of a listing that is over. */
  isAgreed?: boolean;
}

/**
 * For something that still waits or is agreed, such as a visit, though its listing was sold to somebody else, taken
 * back or stopped. A listing that only waits for its seller's word is still for sale: until the two sides have agreed,
 * they learn how it goes on.
 */
export function NoLongerForSale({ listing: { state }, role, isAgreed = false }: NoLongerForSaleProps) {
  const isOver = state === 'SOLD' || state === 'WITHDRAWN' || state === 'SUSPENDED';
  if (!isOver && (isAgreed || state !== 'UNCONFIRMED')) return null;
  const unconfirmed =
    role === 'SELLER'
      ? 'To go on, first tap "Still available" on your listing.'
      : 'The seller must first say that it is still available.';
  return <InlineAlert tone="warning">{isOver ? 'This is no longer for sale.' : unconfirmed}</InlineAlert>;
}
