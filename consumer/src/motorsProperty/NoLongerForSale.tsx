import { InlineAlert } from '@marevo/ui';
import { openToBuyers } from './openToBuyers';

/** For what still waits or is agreed, such as a visit, though its listing was sold to somebody else or taken back. */
export const NoLongerForSale = ({ listing }: { listing: { state: string } }) =>
  openToBuyers(listing.state) ? null : <InlineAlert tone="warning">This is no longer for sale.</InlineAlert>;
