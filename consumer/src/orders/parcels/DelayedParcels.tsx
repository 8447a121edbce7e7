import { InlineAlert } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { joined } from '../../texts/joined';
import { windowText } from '../../texts/windowText';
import { orderPackagesQuery } from './orderPackagesQuery';

/** Why parcels come later than was said, and when they come now. The parcels, further down, read it. */
export function DelayedParcels({ orderId }: { orderId: string }) {
  const { data } = useQuery({ ...orderPackagesQuery(orderId), enabled: false });
  return data?.packages?.map(({ package_id: id, label, tracking, collection, estimate }) => {
    const delay = !collection && !estimate.actual_at && tracking?.delay;
    if (!delay) return null;
    const now = windowText(delay.updated_estimate);
    return (
      <InlineAlert key={id} tone="warning" title={label}>
        {joined([delay.reason, now && `New estimate: ${now}.`], ' ')}
      </InlineAlert>
    );
  });
}
