import { hundredths } from '@marevo/ui/hundredths';
import type { OrderLine, OrderRecord } from '../../records/orders/orderRecord';
import { orderPrices } from '../pricing/orderPrices';

/**
 * What was paid for the goods of a part. Undefined where that can't be told: codes, points and taxes change the total of
 * the order, and only the server knows how much of that falls to each part.
 */
export function paidForPart(record: OrderRecord, line: OrderLine, orderTotal?: string): number | undefined {
  const total = hundredths(orderTotal ?? 0);
  if (total === 0) return undefined;
  if (record.lines.length === 1) return (total - hundredths(record.delivery?.total ?? 0)) / 100;
  return total === orderPrices(record) ? Number(line.line_subtotal) : undefined;
}
