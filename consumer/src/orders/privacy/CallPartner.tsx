import { links } from '@marevo/device';
import { Button } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { ignoreFailure } from '../../api/call';
import { useWhileShown } from '../../navigation/useWhileShown';
import { useMoreDetails } from '../detail/useMoreDetails';
import { deliveryPartnerQuery } from './deliveryPartnerQuery';

/** Names the place among the details of an order that says who brings it. */
export const PARTNERS_DETAIL = 'delivery-partners';

/** Calls the partner who brings an order, or leads to the cards of several, which say whose goods each has. */
export function CallPartner({ orderId }: { orderId: string }) {
  const { data } = useQuery({ ...deliveryPartnerQuery(orderId), enabled: useWhileShown() });
  const { show } = useMoreDetails(orderId);
  const partners = data?.deliveries?.flatMap(({ current_partner }) => current_partner ?? []) ?? [];
  const [phone, ...others] = new Set(partners.map(({ phone_number }) => phone_number || undefined));
  if (!phone && others.length === 0) return null;
  const call = () => (phone && others.length === 0 ? ignoreFailure(() => links.dial(phone)) : show(PARTNERS_DETAIL));
  return (
    <Button variant="secondary" size="sm" icon="phone" onPress={call}>
      Call
    </Button>
  );
}
