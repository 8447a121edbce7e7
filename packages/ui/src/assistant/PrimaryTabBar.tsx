import { Tabs } from '../controls/tabs/Tabs';
import { PRIMARY_TABS, type PrimaryTabKey, primaryTabFor } from './primaryTabFor';

interface PrimaryTabBarProps {
  activeRoute?: string | null;
  /** The route behind each tab, and further routes that belong to the history. */
  routes: { assistant: string; app: string; history: string; historyChildren?: readonly string[] };
  navigate: (route: string) => void;
}

/** The primary tabs bound to an app's routes. */
export function PrimaryTabBar({ activeRoute, routes, navigate }: PrimaryTabBarProps) {
  const active = primaryTabFor(activeRoute, {
    assistant: [routes.assistant],
    history: [routes.history, ...(routes.historyChildren ?? [])],
  });
  return <PrimaryTabs active={active} onChange={(key) => navigate(routes[key])} />;
}

interface PrimaryTabsProps {
  active: PrimaryTabKey;
  onChange: (key: PrimaryTabKey) => void;
}

/** @public */
export function PrimaryTabs({ active, onChange }: PrimaryTabsProps) {
  return <Tabs tabs={PRIMARY_TABS} active={active} onChange={(key) => onChange(key as PrimaryTabKey)} />;
}
