import { Badge } from '@marevo/ui';
import type { MerchantOffer } from '../../records/goods/merchantOffer';

/** Warns of an offer that the shop may not have. */
export const StockBadge = ({ availability_status }: Pick<MerchantOffer, 'availability_status'>) =>
  availability_status === 'AVAILABLE' ? null : (
    <Badge>{availability_status === 'UNAVAILABLE' ? 'Unavailable' : 'Stock not confirmed'}</Badge>
  );
