import { formatDateTime } from '@marevo/ui';
import { queryOptions } from '@tanstack/react-query';
import { getNonPhysicalItems } from '../../api/calls/orders';

interface NonPhysicalItem {
  id: string;
  /** "DIGITAL"; anything else is a service. */
  kind: string;
  state: string;
  scheduled_for?: string | null;
  location_note?: string | null;
  can_open?: boolean;
}

export interface NonPhysicalOrderItems {
  /** The order's payment is confirmed. */
  paid: boolean;
  items?: NonPhysicalItem[];
}

export interface DigitalOpenResult {
  /** "DOWNLOAD" with a `url`, or "ACCESS" with `access_instructions`. */
  kind: string;
  url?: string | null;
  access_instructions?: string | null;
}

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
