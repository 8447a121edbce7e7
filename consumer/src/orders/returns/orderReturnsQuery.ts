import { queryOptions } from '@tanstack/react-query';
import { getOrderReturns } from '../../api/calls/returns';
import type { ReturnCase } from '../../records/orders/returnRecords';

export const orderReturnsQuery = (orderId: string) =>
  queryOptions({ queryKey: ['order-returns', orderId], queryFn: () => getOrderReturns(orderId), retry: false });

/** Where a return stands now. */
export async function readReturn(orderId: string, caseId: string): Promise<ReturnCase | undefined> {
  const items = await getOrderReturns(orderId);
  return items.flatMap(({ return: one }) => one ?? []).find((one) => one.return_case_id === caseId);
}
