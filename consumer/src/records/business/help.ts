import type { OfBusiness } from './marketplace';

export type BusinessHelpTopic = 'all' | 'buying' | 'suppliers' | 'finance' | 'assets' | 'orders';

/** What needs attention in a business, by one topic. */
export interface BusinessHelpAnswer extends OfBusiness {
  topic: BusinessHelpTopic;
  cards: BusinessHelpCard[];
  finance?: {
    month: string;
    collections: string;
    returned: string;
    net: string;
    needsCheck: number;
    issues: { label: string; orders: number }[];
    topSuppliers: { label: string; paid: string }[];
  } | null;
  financeUnavailable?: boolean;
  /** True if only the latest requests, or the latest orders, were looked at. */
  recentRequests?: boolean;
  recentOrders?: boolean;
  /** "used" if a model put the cards in order, "unavailable" if it could not. */
  modelStatus?: string | null;
  modelAvailable?: boolean;
}

export interface BusinessHelpCard {
  code: string;
  page: string;
  count: number | null;
  label: string;
  tip: string;
}
