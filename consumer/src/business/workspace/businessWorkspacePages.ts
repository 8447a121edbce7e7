/*
 * Lists the workspace's buttons in display order and derives the page keys from that list. The
 * keys stay literal types through "as const", while "satisfies" checks the shape of the entries
 * without widening them, so adding an entry here extends BusinessPageKey by itself; the assistant
 * is joined on by hand.
 */
import type { IconName } from '@marevo/ui';

interface BusinessWorkspacePage {
  key: string;
  label: string;
  icon: IconName;
}

/** In the order in which a member is offered them. */
export const BUSINESS_WORKSPACE_PAGES = [
  { key: 'home', label: 'Home', icon: 'home' },
  { key: 'marketplace', label: 'Find things', icon: 'search' },
  { key: 'wholesale', label: 'Buy wholesale', icon: 'store' },
  { key: 'suppliers', label: 'My suppliers', icon: 'store' },
  { key: 'buying', label: 'Buying and money', icon: 'store' },
  { key: 'orders', label: 'Orders and deliveries', icon: 'store' },
  { key: 'finance', label: 'Money and records', icon: 'store' },
  { key: 'assets', label: 'Things we own', icon: 'store' },
  { key: 'details', label: 'Business details', icon: 'building' },
  { key: 'management', label: 'My staff and places', icon: 'users' },
] as const satisfies readonly BusinessWorkspacePage[];

/** The assistant has no button among the others. */
export type BusinessPageKey = (typeof BUSINESS_WORKSPACE_PAGES)[number]['key'] | 'assistant';
