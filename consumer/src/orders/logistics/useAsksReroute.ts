import { useQuery } from '@tanstack/react-query';
import type { OrderLogistics } from '../../records/orders/orderLogistics';
import { orderLogisticsQuery } from './orderLogisticsQuery';

/** The delivery waits for the customer, who says whether the goods may go to another pickup point. */
export function useAsksReroute(orderId: string): boolean {
  // The section of the delivery's news reads it.
  const { data } = useQuery({ ...orderLogisticsQuery(orderId), enabled: false, select: asksReroute });
  return data === true;
}

const asksReroute = (news: OrderLogistics | null) =>
  Array.isArray(news?.updates) && news.updates.some(({ can_respond }) => can_respond);
