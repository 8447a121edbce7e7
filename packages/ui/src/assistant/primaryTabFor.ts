/** What the family's apps switch between: the assistant, the app's own screens and past chats. */
export const PRIMARY_TABS = [
  { key: 'assistant', label: 'Marevo AI', icon: 'assistant' },
  { key: 'app', label: 'App', icon: 'grid' },
  { key: 'history', label: 'Chat History', icon: 'chats' },
] as const;

export type PrimaryTabKey = (typeof PRIMARY_TABS)[number]['key'];

/** The tab to which a route belongs. */
export function primaryTabFor(
  route: string | null | undefined,
  { assistant, history }: { assistant: readonly string[]; history: readonly string[] },
): PrimaryTabKey {
  if (!route) return 'app';
  if (assistant.includes(route)) return 'assistant';
  return history.includes(route) ? 'history' : 'app';
}
