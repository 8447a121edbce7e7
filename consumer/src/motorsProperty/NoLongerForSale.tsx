import { InlineAlert } from '@marevo/ui';

/**
 * For what still waits or is agreed, such as a visit, though its listing was sold to somebody else or taken back. Others that
 * are closed to buyers may open again, such as one whose seller has to say that it is still available.
 */
export const NoLongerForSale = ({ listing: { state } }: { listing: { state: string } }) =>
  (state === 'SOLD' || state === 'WITHDRAWN') && <InlineAlert tone="warning">This is no longer for sale.</InlineAlert>;
