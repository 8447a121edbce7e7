import { InlineAlert } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { joined } from '../../texts/joined';
import { windowText } from '../../texts/windowText';
import { orderPackagesQuery } from './orderPackagesQuery';

/** Why parcels come later than was said, and when they come now. The parcels, further down, read it. */
export function DelayedParcels({ orderId }: { orderId: string }) {
  const { data } = useQuery({ ...orderPackagesQuery(orderId), enabled: false });
  /** Several parcels may wait for the same rain to stop. */
  const labels = new Map<string, string[]>();
  for (const { label, tracking, collection, estimate } of data?.packages ?? []) {
    const delay = !collection && !estimate.actual_at && tracking?.delay;
    if (!delay) continue;
    const now = windowText(delay.updated_estimate);
    const text = joined([delay.reason, now && `New estimate: ${now}.`], ' ');
    labels.set(text, [...(labels.get(text) ?? []), label]);
  }
  return [...labels].map(([text, late]) => (
    <InlineAlert key={text} tone="warning" title={late.join(', ')}>
      {text}
    </InlineAlert>
  ));
}
