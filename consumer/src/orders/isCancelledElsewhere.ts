import { readNow } from '@marevo/ui/client';
import type { QueryClient } from '@tanstack/react-query';
import { orderDetailQuery } from './detail/orderDetailQuery';
import { refundDecisionsQuery, requestedCancellations } from './lines/requestedCancellations';

/**
 * Asked before a payment: whether somebody has asked to cancel the order, or a part of it, since this phone last
 * looked. If so, the page says it, and a second tap pays. A read that fails holds up no payment.
 */
export async function isCancelledElsewhere(queries: QueryClient, orderId: string): Promise<boolean> {
  const hasNews = requestedCancellations(orderId).lookOut();
  try {
    await readNow(queries, refundDecisionsQuery(orderId));
  } catch {
    return false;
  }
  if (!hasNews()) return false;
  // A checkout has not read the order, and could not tell whether all of it or only a part is cancelled.
  await queries.ensureQueryData(orderDetailQuery(orderId)).catch(() => undefined);
  return true;
}
