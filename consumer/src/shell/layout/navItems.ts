/*
 * Turns the tab list, a shorter one for agents, into the items of the navigation bar. When
 * 'assistant' is active no key equals it, so no tab is selected.
 */
import type { NavItem } from '@marevo/ui';
import type { ConsumerContainer } from '../../navigation/ConsumerScreen';
import { ASSISTED_TABS, TABS, type TabKey } from './tabs';

interface NavItemOptions {
  /** The tab of the screen in front. */
  active: TabKey | 'assistant';
  assisted: boolean;
  unreadChats: number;
  navigation: ConsumerContainer;
}

export const navItems = ({ active, assisted, unreadChats, navigation }: NavItemOptions): NavItem[] =>
  (assisted ? ASSISTED_TABS : TABS).map(({ key, label, icon, route }) => ({
    key,
    label,
    icon,
    active: key === active,
    count: key === 'chats' ? unreadChats : undefined,
    testID: `tab-${key}`,
    // The key doesn't tell the route: an agent's `orders` tab leads to Cart.
    onPress: () => navigation.navigate(route),
  }));
