import { formatDateTime } from '@marevo/ui';
import { queryOptions } from '@tanstack/react-query';
import { getNonPhysicalItems } from '../../api/calls/orders';
import type { NonPhysicalItem } from '../../records/orders/nonPhysicalItems';

export const nonPhysicalQuery = (orderId: string) =>
  queryOptions({ queryKey: ['order-non-physical', orderId], queryFn: () => getNonPhysicalItems(orderId) });

/** Such as "Service · booked · 24 Dec 2026, 10:00 · Kampala Road". */
export const nonPhysicalLine = ({ kind, state, scheduled_for, location_note }: NonPhysicalItem): string =>
  [
    kind === 'DIGITAL' ? 'Digital item' : 'Service',
    state.toLowerCase(),
    scheduled_for && formatDateTime(scheduled_for),
    location_note,
  ]
    .filter(Boolean)
    .join(' · ');
