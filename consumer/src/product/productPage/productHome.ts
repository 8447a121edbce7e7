import type { ScreenTarget } from '../../navigation/openScreen';

/** The marketplace that the page belongs to. */
export function productHome(presentation?: string): ScreenTarget {
  if (presentation === 'HEALTH') return { route: 'Health' };
  return presentation === 'FARM' ? { route: 'Farm' } : { route: 'Browse' };
}
