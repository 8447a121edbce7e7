import { formatDateTime, InlineAlert } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useArrivalRead } from '../../payments/useArrivalRead';
import { helpLabel } from '../../records/orders/deliveryHelp';
import { joined } from '../../texts/joined';
import { useMoreDetails } from '../detail/useMoreDetails';
import { deliveryHelpQuery } from './deliveryHelpQuery';

/** At the top of an order to come: what Marevo has answered about its deliveries, and when they come now. */
export function HelpNotes({ orderId }: { orderId: string }) {
  const { data } = useQuery({ ...deliveryHelpQuery(orderId), ...useArrivalRead() });
  const { show } = useMoreDetails(orderId);
  return data?.requests?.map(({ request_id: id, type, resolution, eta_change }) => {
    const text = joined([resolution, eta_change && `New estimate: by ${formatDateTime(eta_change.latest)}.`], ' ');
    const about = helpLabel(type);
    return text ? (
      <InlineAlert key={id} title={about} action={{ label: 'See the request', about, onPress: () => show(id) }}>
        {text}
      </InlineAlert>
    ) : null;
  });
}
