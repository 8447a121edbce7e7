import type { BadgeTone } from '@marevo/ui';

/** What a buyer must know about the stock; nothing while there is enough. */
export function stockBadge(availability: string): { label: string; tone: BadgeTone } | undefined {
  if (availability === 'IN_STOCK') return undefined;
  if (availability === 'LOW_STOCK') return { label: 'Low stock', tone: 'neutral' };
  return { label: availability === 'UNAVAILABLE' ? 'Unavailable' : 'Out of stock', tone: 'alert' };
}
