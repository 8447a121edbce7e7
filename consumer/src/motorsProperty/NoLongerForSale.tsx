import { InlineAlert } from '@marevo/ui';

interface NoLongerForSaleProps {
  listing: { state: string };
  /** Its seller reads this, and the two sides have not agreed yet. */
  asksSeller: boolean;
}

/**
 * For what still waits or is agreed, such as a visit, though its listing was sold to somebody else or taken back. One that
 * only waits for its seller's word is still for sale, and its seller learns how to go on.
 */
export function NoLongerForSale({ listing: { state }, asksSeller }: NoLongerForSaleProps) {
  const isOver = state === 'SOLD' || state === 'WITHDRAWN';
  if (!isOver && !(asksSeller && state === 'UNCONFIRMED')) return null;
  return (
    <InlineAlert tone="warning">
      {isOver ? 'This is no longer for sale.' : 'To go on, first tap "Still available" on your listing.'}
    </InlineAlert>
  );
}
