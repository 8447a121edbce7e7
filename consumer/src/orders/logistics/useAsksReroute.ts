import { useQuery } from '@tanstack/react-query';
import type { OrderLogistics } from '../../records/orders/orderLogistics';
import { orderLogisticsQuery } from './orderLogisticsQuery';

/** Whether the delivery waits for the customer to say if the goods may go to another pickup point. */
export function useAsksReroute(orderId: string): boolean {
  // Not read here: the section with the news of the delivery reads it.
  const { data } = useQuery({ ...orderLogisticsQuery(orderId), enabled: false, select: asksReroute });
  return data === true;
}

const asksReroute = (news: OrderLogistics | null) =>
  Array.isArray(news?.updates) && news.updates.some(({ can_respond }) => can_respond);
