import { useQuery } from '@tanstack/react-query';
import { supportCasesQuery } from './supportCasesQuery';

/**
 * What speaks against paying an order while the support looks into it: food and used things are cancelled by asking
 * there. Nothing is read here: the page of the order does that.
 */
export function useSupportDoubt(orderId: string): string | undefined {
  const { data = [] } = useQuery({ ...supportCasesQuery, enabled: false });
  const isAsked = data.some(({ order_id, status }) => order_id === orderId && status !== 'RESOLVED');
  return isAsked ? 'Marevo Support was asked about this order. If that was to cancel it, do not pay.' : undefined;
}
