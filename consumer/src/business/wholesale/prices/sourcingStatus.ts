import { lookUp } from '@marevo/ui';

const SOURCING_STATUS_LABELS: Record<string, string> = {
  REQUESTED: 'Waiting for supplier',
  ACTIVE: 'Approved',
  SUSPENDED: 'Access restricted',
  ENDED: 'Ended',
  OPEN: 'Waiting for prices',
  QUOTED: 'Price received',
  COUNTERED: 'Waiting for supplier',
  ACCEPTED: 'Price agreed',
  CONVERTED: 'Order created',
  WITHDRAWN: 'Cancelled',
  DECLINED: 'Not accepted',
  EXPIRED: 'Expired',
  SUPERSEDED: 'Replaced',
};

/** Where a price request, a price or the relationship with a wholesaler stands. */
export const sourcingStatus = (status: string): string => lookUp(SOURCING_STATUS_LABELS, status) ?? 'Check status';
