import { formatUgx } from '@marevo/ui';
import type { WantedAlert } from '../../api/calls/wanted';
import { joined } from '../../texts/joined';
import { lookUp } from '../../texts/lookUp';

const CHANNEL_WORDS = { B2C: 'Shops', C2C: 'Personal sellers' };

/** Where an alert looks, up to which price, and how much it has found. */
export function alertSummary({ channels, budget_max, matches_sent }: WantedAlert): string {
  const places = channels.map((channel) => lookUp(CHANNEL_WORDS, channel) ?? 'Wholesale').join(' + ');
  return joined([places, budget_max ? `up to ${formatUgx(budget_max)}` : undefined, `${matches_sent} found`], ' · ');
}
