import { PrimaryTabs } from './PrimaryTabs';
import { primaryTabFor } from './primaryTabFor';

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
