/*
 * Holds the tabs in the order shown. `as const` keeps their keys as literals, from which TabKey is
 * made, while `satisfies` still checks each icon and route.
 */
import type { IconName } from '@marevo/ui';
import type { ConsumerRoute } from '../../navigation/routes';

interface Tab {
  key: string;
  label: string;
  icon: IconName;
  route: ConsumerRoute;
}

/**
 * ASSISTED_TABS takes entries 0 and 2 by position, so a new order here changes what agents get.
 */
export const TABS = [
  { key: 'home', label: 'Home', icon: 'home', route: 'Home' },
  { key: 'browse', label: 'Browse', icon: 'store', route: 'BrowseHub' },
  { key: 'orders', label: 'Orders', icon: 'package', route: 'Orders' },
  { key: 'chats', label: 'Chats', icon: 'chats', route: 'ChatHistory' },
  { key: 'more', label: 'More', icon: 'menu', route: 'More' },
] as const satisfies readonly Tab[];

export type TabKey = (typeof TABS)[number]['key'];

/** While an agent shops for a customer. */
export const ASSISTED_TABS = [
  TABS[0],
  { ...TABS[2], label: 'Cart', icon: 'cart', route: 'Cart' },
] as const satisfies readonly Tab[];
